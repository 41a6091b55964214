import { useCallback } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

/** Ends the payment, or leaves it for later. The screens of the ordered cart go with it, and so does their upload. */
export function useLeavePayment() {
  const { paymentStore, purchasesStore } = useStores();
  return useCallback(
    (href: '/' | '/purchases') => {
      paymentStore.clearPayment();
      // Its progress would lie over the next cart.
      paymentStore.clearCheckoutLoadingState();
      // The list still says what it said before the payment.
      void purchasesStore.fetchPurchasedCarts();
      router.dismissTo(href);
    },
    [paymentStore, purchasesStore],
  );
}
