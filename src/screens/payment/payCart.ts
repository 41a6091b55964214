import { LoadingState } from '@/common/LoadingState';
import { router } from '@/platform/router';
import type { CheckoutParams } from '@/stores/payment/ExpressDelivery';
import type { PaymentStore } from '@/stores/payment/PaymentStore';

/**
 * Pays an order, after a decision where its express delivery has become impossible. Without `params` the cart of the
 * last attempt is paid again.
 */
export async function payCart(paymentStore: PaymentStore, params?: CheckoutParams): Promise<void> {
  // The second of two presses: the first one's question may still be on its way.
  const isAsking = paymentStore.expressDeliveryCheckoutLoadingState === LoadingState.LOADING;
  if (paymentStore.isStarting || isAsking) return;
  const { paymentOptions } = paymentStore;
  const mustDecide = await paymentStore.expressDelivery.shouldTakeExpressDeliveryAction(params);
  if (mustDecide === null || paymentOptions.isGivenUp) return;
  if (mustDecide) router.navigate('/payment/express-decision');
  else void paymentStore.checkout(params?.cartId, params?.isFreeOrder);
}
