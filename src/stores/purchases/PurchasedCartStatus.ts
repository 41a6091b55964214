/** The shop's words for where a bought cart is. Colours and texts go by the same words. */
export const PurchasedCartStatus = {
  WAITING_FOR_PAYMENT: 'waitingForPayment',
  PAYED: 'payed',
  IN_REALISATION: 'inRealisation',
  FINISHED: 'finished',
  DELIVERED: 'delivered',
  CANCELED: 'canceled',
} as const;

export type PurchasedCartStatus = (typeof PurchasedCartStatus)[keyof typeof PurchasedCartStatus];

const statuses: readonly string[] = Object.values(PurchasedCartStatus);

export const isPurchasedCartStatus = (status: unknown): status is PurchasedCartStatus =>
  typeof status === 'string' && statuses.includes(status);
