import { type RefObject, useCallback, useState } from 'react';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { router } from '@/platform/router';
import { useCheckout } from '@/screens/payment/useCheckout';
import type { CartStore } from '@/stores/cart/CartStore';
import type { Delivery } from '@/stores/delivery/Delivery';
import { useStores } from '@/stores/useStores';
import type { InvoiceSectionHandle } from './CartSummaryInvoiceSection';

const takeSummary = ({ allSelectedOrders, prices, delivery }: CartStore) => ({
  orders: allSelectedOrders,
  prices,
  delivery: delivery as Delivery | null,
});

const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.CART];

/**
 * Orders the cart and begins to pay it. The shop answers an order with the next cart, so what was ordered is kept for
 * the screen until the payment covers it. Callers are observers.
 */
export function usePayCart(invoice: RefObject<InvoiceSectionHandle | null>) {
  const { cartStore, paymentStore, services } = useStores();
  const checkOut = useCheckout();
  const [ordered, setOrdered] = useState<ReturnType<typeof takeSummary> | null>(null);

  const checkIsBusy = () =>
    LoadingStateUtil.getCombinedLoadingState([
      cartStore.updateInvoiceDataLoadingState,
      cartStore.completeCartLoadingState,
      paymentStore.expressDeliveryCheckoutLoadingState,
    ]) === LoadingState.LOADING;

  const pay = async () => {
    const { id: cartId, prices, delivery, isAnyOrderSelected } = cartStore;
    const sum = prices?.sum.toServerJSON();
    const isInExpressMode = delivery?.provider?.isExpressDelivery ?? false;
    const isValid = await invoice.current?.validate();
    // Asked now: a second press may come before the button is drawn as disabled.
    if (!isValid || checkIsBusy() || !sum || !isAnyOrderSelected) return;
    setOrdered(takeSummary(cartStore));
    if (!(await cartStore.updateInvoiceData()) || !(await cartStore.completeCart())) {
      setOrdered(null);
      return;
    }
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
    if (takeExpressDeliveryAction) router.navigate('/payment/express-decision');
    else await checkOut(cartId, isFreeOrder);
  };
  const forget = useCallback(() => setOrdered(null), []);
  return { summary: ordered ?? takeSummary(cartStore), isBusy: checkIsBusy(), pay, forget };
}
