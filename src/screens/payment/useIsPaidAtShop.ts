import { useStores } from '@/stores/useStores';

/** Whether the shop is known to have the money for the order being paid. For observers. */
export function useIsPaidAtShop(): boolean {
  const { paymentStore, purchasesStore } = useStores();
  return purchasesStore.getPurchasedCartById(paymentStore.cartId ?? undefined)?.isPaid ?? false;
}
