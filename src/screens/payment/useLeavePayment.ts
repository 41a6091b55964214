import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

/** Ends the payment, or leaves it for later. */
export function useLeavePayment() {
  const { paymentStore, purchasesStore } = useStores();
  return (href: '/' | '/purchases') => {
    paymentStore.clearPayment();
    // The list still says what it said before the payment.
    void purchasesStore.fetchPurchasedCarts();
    router.replace(href);
  };
}
