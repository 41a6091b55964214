import type { RootStore } from '@/stores/RootStore';

/** Whether the shop is known to have the money for the order being paid. */
export const isPaidAtShop = ({
  paymentStore,
  purchasesStore,
}: Pick<RootStore, 'paymentStore' | 'purchasesStore'>): boolean =>
  purchasesStore.getPurchasedCartById(paymentStore.cartId ?? undefined)?.isPaid ?? false;
