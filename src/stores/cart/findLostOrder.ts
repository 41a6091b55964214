import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { AppServices } from '@/services/AppServices';

export interface OrderHistory {
  readonly fetchPurchasedCartsLoadingState: LoadingState;
  fetchPurchasedCarts(): Promise<boolean>;
  getPurchasedCartById(id: number): object | undefined;
}

interface SentCartHost {
  readonly services: Pick<AppServices, 'storage'>;
  completeCartLoadingState: LoadingState;
  fetchCart(): Promise<void>;
}

/**
 * Tells whether the shop has taken an order whose answer got lost. The cart is covered until that is known: it may look
 * as if nothing had been ordered.
 */
export function* findLostOrder(cart: SentCartHost, history: OrderHistory) {
  const { storage } = cart.services;
  const cartId = storage.getSentCartId();
  if (cartId === null) return false;
  cart.completeCartLoadingState = LoadingState.LOADING;
  const isAnswered = yield* wait(history.fetchPurchasedCarts());
  cart.completeCartLoadingState = isAnswered ? LoadingState.DONE : history.fetchPurchasedCartsLoadingState;
  if (!isAnswered || !history.getPurchasedCartById(cartId)) return false;
  storage.deleteSentCartId();
  void cart.fetchCart();
  return true;
}
