import { LoadingState } from '@/common/LoadingState';
import { useStores } from '@/stores/useStores';
import { useLeavePayment } from './useLeavePayment';

/** Begins to pay an order; without arguments, that of the last attempt. */
export function useCheckout() {
  const { paymentStore } = useStores();
  const leavePayment = useLeavePayment();
  return async (cartId?: number, isFreeOrder?: boolean) => {
    const { paymentOptions } = paymentStore;
    if ((await paymentStore.checkout(cartId, isFreeOrder)) || paymentOptions.isGivenUp) return;
    // The shop refused to name the ways to pay, or the only one can't begin: a message has said why. The order waits
    // among the purchases.
    if (paymentStore.fetchPaymentOptionsLoadingState === LoadingState.DONE) leavePayment('/purchases');
  };
}
