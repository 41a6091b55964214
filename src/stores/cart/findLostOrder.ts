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
  isOrderInDoubt: boolean;
  completeCartLoadingState: LoadingState;
  resetSummaryLoadingStates(): void;
  fetchCart(): Promise<void>;
}

/** Sends the cart to be ordered, and keeps a note of it until the shop has said what has become of it. */
export async function sendCart<Data>(
  cart: Pick<SentCartHost, 'services' | 'id' | 'isOrderInDoubt'>,
  send: () => Promise<ApiResponse<Data>>,
): Promise<ApiResponse<Data>> {
  const { storage } = cart.services;
  storage.saveSentCartId(cart.id);
  cart.isOrderInDoubt = true;
  const response = await send();
  // Browsers repeat a request whose answer got lost: the shop then refuses the second one for the sake of the first.
  const isRefused =
    response.problem === ApiProblem.CLIENT_ERROR &&
    response.data?.code !== CartSummaryServerValidationCode.CART_ALREADY_ORDERED;
  // After any other failure the shop may have the order all the same.
  if (response.ok || isRefused) storage.deleteSentCartId();
  return response;
}

export interface Asker {
  /** Whether whoever asks is still there to be led to the order. If not, the note stays, and the cart asks again. */
  readonly isInFront: () => boolean;
  /** The cart is covered until the answer is there: it may look as if nothing had been ordered. */
  readonly isCart: boolean;
}

/** Tells whether to lead to an order that the shop has taken, though its answer got lost. */
export function* findLostOrder(cart: SentCartHost, history: OrderHistory, { isInFront, isCart }: Asker) {
  const { storage } = cart.services;
  const cartId = storage.getSentCartId();
  if (cartId === null) return false;
  if (isCart) cart.completeCartLoadingState = LoadingState.LOADING;
  const state = yield* wait(history.askForPurchasedCarts());
  // Also an earlier question may have brought it, answered too late for its own search.
  const isTaken = history.getPurchasedCartById(cartId) !== undefined;
  if (isTaken && isInFront()) {
    storage.deleteSentCartId();
    cart.resetSummaryLoadingStates();
    void cart.fetchCart();
    return true;
  }
  cart.isOrderInDoubt = isTaken || state !== LoadingState.DONE;
  // The customer still has to read why the shop has refused the order.
  const isRefusalShown = state === LoadingState.DONE && cart.summaryErrorCode !== null;
  if (isCart) cart.completeCartLoadingState = isRefusalShown ? LoadingState.ERROR : state;
  return false;
}
