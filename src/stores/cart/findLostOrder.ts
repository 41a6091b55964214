import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import { ApiProblem, type ApiResponse } from '@/services/api/ApiResponse';
import type { AppServices } from '@/services/AppServices';
import { CartSummaryServerValidationCode } from './CartSummaryUtil';

export interface OrderHistory {
  /** Gives up when it takes too long. */
  askForPurchasedCarts(): Promise<LoadingState>;
  getPurchasedCartById(id: number): object | undefined;
}

interface SentCartHost {
  readonly services: Pick<AppServices, 'storage'>;
  readonly id: number;
  readonly summaryErrorCode: number | null;
  completeCartLoadingState: LoadingState;
  resetSummaryLoadingStates(): void;
  fetchCart(): Promise<void>;
}

/** Sends the cart to be ordered, and keeps a note of it until the shop has said what has become of it. */
export async function sendCart<Data>(
  { services: { storage }, id }: Pick<SentCartHost, 'services' | 'id'>,
  send: () => Promise<ApiResponse<Data>>,
): Promise<ApiResponse<Data>> {
  storage.saveSentCartId(id);
  const response = await send();
  // Browsers repeat a request whose answer got lost: the shop then refuses the second one for the sake of the first.
  const isRefused =
    response.problem === ApiProblem.CLIENT_ERROR &&
    response.data?.code !== CartSummaryServerValidationCode.CART_ALREADY_ORDERED;
  // After any other failure the shop may have the order all the same.
  if (response.ok || isRefused) storage.deleteSentCartId();
  return response;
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
  const state = yield* wait(history.askForPurchasedCarts());
  // Also an earlier question may have brought it, answered too late for its own search.
  if (history.getPurchasedCartById(cartId)) {
    storage.deleteSentCartId();
    cart.resetSummaryLoadingStates();
    void cart.fetchCart();
    return true;
  }
  // The customer still has to read why the shop has refused the order.
  const isRefusalShown = state === LoadingState.DONE && cart.summaryErrorCode !== null;
  cart.completeCartLoadingState = isRefusalShown ? LoadingState.ERROR : state;
  return false;
}
