import { LoadingState } from '@/common/LoadingState';
import { router } from '@/platform/router';
import type { CheckoutParams } from '@/stores/payment/ExpressDelivery';
import type { RootStore } from '@/stores/RootStore';

/**
 * Pays an order that is still due, after a decision where its express delivery has become impossible. Without `params`
 * the cart of the last attempt is paid again.
 */
export async function payCart(
  { paymentStore, purchasesStore }: Pick<RootStore, 'paymentStore' | 'purchasesStore'>,
  params?: CheckoutParams,
): Promise<void> {
  const cartId = params?.cartId ?? paymentStore.cartId;
  // The second of two presses: the first one's questions may still be on their way.
  const isAsking = paymentStore.expressDeliveryCheckoutLoadingState === LoadingState.LOADING;
  if (!cartId || isAsking) return;
  // A message can lead away from the payment of another order, which may have been made since.
  if (cartId !== paymentStore.cartId) paymentStore.clearPayment();
  if (paymentStore.isStarting) return;
  const { paymentOptions } = paymentStore;
  // The money may have reached the shop since it was asked last.
  paymentStore.setExpressDeliveryCheckoutLoadingState(LoadingState.LOADING);
  const answer = await purchasesStore.askForPurchasedCarts();
  if (paymentOptions.isGivenUp) return;
  if (answer !== LoadingState.DONE || purchasesStore.getPurchasedCartById(cartId)?.isPaid) {
    paymentStore.setExpressDeliveryCheckoutLoadingState(answer);
    return;
  }
  const mustDecide = await paymentStore.expressDelivery.shouldTakeExpressDeliveryAction(params);
  if (mustDecide === null || paymentOptions.isGivenUp) return;
  if (mustDecide) router.navigate('/payment/express-decision');
  else void paymentStore.checkout(params?.cartId, params?.isFreeOrder);
}
