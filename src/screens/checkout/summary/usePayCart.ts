import { useNavigation } from 'expo-router';
import { type RefObject, useCallback, useState } from 'react';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { useLostOrder } from '@/screens/checkout/useLostOrder';
import { useCheckout } from '@/screens/payment/useCheckout';
import type { CartStore } from '@/stores/cart/CartStore';
import { CartSummaryServerValidationCode } from '@/stores/cart/CartSummaryUtil';
import type { Delivery } from '@/stores/delivery/Delivery';
import { useStores } from '@/stores/useStores';
import { pauseTouchLonger } from '@/ui/components/touch/pauseTouch';
import type { InvoiceSectionHandle } from './CartSummaryInvoiceSection';

const takeSummary = ({ allSelectedOrders, prices, delivery }: CartStore<Delivery>) => ({
  orders: allSelectedOrders,
  prices,
  delivery,
});

/** What the customer agrees to, in words: the cart's orders change in place. */
const describe = ({ id, prices, allSelectedOrders, delivery, isInvoiceRequired, invoiceData }: CartStore<Delivery>) =>
  JSON.stringify([
    id,
    prices?.sum.formattedPrice,
    allSelectedOrders.map((order) => [order.id, order.quantity]),
    [delivery?.provider?.name, delivery?.provider?.deliveryDescription, delivery?.pickupPoint?.title],
    delivery?.summary,
    isInvoiceRequired && invoiceData.toServerJSON(),
  ]);

const { CART_ALREADY_ORDERED } = CartSummaryServerValidationCode;

const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.CART];

/**
 * Orders the cart and begins to pay it. The shop answers an order with the next cart, so what was ordered is kept for
 * the screen until the payment covers it. Callers are observers.
 */
export function usePayCart(invoice: RefObject<InvoiceSectionHandle | null>) {
  const { cartStore, paymentStore, services } = useStores();
  const navigation = useNavigation();
  const checkOut = useCheckout();
  const leadToLostOrder = useLostOrder();
  const [ordered, setOrdered] = useState<ReturnType<typeof takeSummary> | null>(null);

  const checkIsBusy = () =>
    LoadingStateUtil.getCombinedLoadingState([
      cartStore.updateInvoiceDataLoadingState,
      cartStore.completeCartLoadingState,
      paymentStore.expressDeliveryCheckoutLoadingState,
    ]) === LoadingState.LOADING;

  /** Shows the cart as it is now, or the step that it lacks. */
  const showCart = useCallback(async () => {
    setOrdered(null);
    // After a reload it comes only now, if at all.
    if (!cartStore.id) await cartStore.fetchCart();
    if (!navigation.isFocused()) return;
    if (!cartStore.isAnyOrderSelected || cartStore.summaryErrorCode === CART_ALREADY_ORDERED) {
      if (!(await leadToLostOrder())) router.dismissTo('/cart');
    } else if (!cartStore.delivery?.provider) {
      router.replace('/cart/delivery-providers');
    }
  }, [cartStore, navigation, leadToLostOrder]);

  /** Tells whether the shop has taken the order. */
  const order = async () => {
    const shown = describe(cartStore);
    // Either answer is the whole cart, which another device may have changed since it was shown.
    const isUpToDate = await (cartStore.isInvoiceRequired ? cartStore.updateInvoiceData() : cartStore.confirmCart());
    if (!isUpToDate) return false;
    if (describe(cartStore) === shown) return cartStore.completeCart();
    toast.show({ type: 'warning', text1: t('cartSummary:changedCartWarning.text') });
    // A second tap on the button is not meant for the new total.
    pauseTouchLonger();
    return false;
  };

  const pay = async () => {
    const { id: cartId, prices, delivery, isAnyOrderSelected } = cartStore;
    const sum = prices?.sum.toServerJSON();
    const isInExpressMode = delivery?.provider?.isExpressDelivery ?? false;
    const isValid = await invoice.current?.validate();
    // Asked now: a second press may come before the button is drawn as disabled.
    if (!isValid || checkIsBusy() || !sum || !isAnyOrderSelected) return;
    setOrdered(takeSummary(cartStore));
    if (!(await order())) {
      await showCart();
      return;
    }
    // A message can lead here from the payment of an earlier order, which may have been made since.
    paymentStore.clearPayment();
    const isFreeOrder = sum.value <= 0;
    const takeExpressDeliveryAction = await paymentStore.expressDelivery.shouldTakeExpressDeliveryAction({
      cartId,
      isFreeOrder,
      isInExpressMode,
    });
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Cart submitted', {
      cartId,
      summaryPrice: sum,
      invoiceData: cartStore.invoiceData.toServerJSON(),
      isExpressDelivery: isInExpressMode,
      takeExpressDeliveryAction,
    });
    // The cart's screens say why, and lead to the order.
    if (takeExpressDeliveryAction === null) return;
    if (takeExpressDeliveryAction) router.navigate('/payment/express-decision');
    else await checkOut(cartId, isFreeOrder);
  };
  return { summary: ordered ?? takeSummary(cartStore), isBusy: checkIsBusy(), pay, showCart };
}
