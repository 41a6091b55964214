/*
 * Sends the selected orders to the shop and leaves the outcome in the cart's loading state and
 * error fields. The request is wrapped three times: requestCart passes in _state and gets the next
 * cart from the answer, sendCart keeps the note of an order in doubt, and runRequest turns the
 * result into states and a boolean. Only after a completed order are the lost projects forgotten
 * and the order reported to analytics.
 */
import { LoadingState } from '@/common/LoadingState';
import { ApiProblem, type ApiResponse } from '@/services/api/ApiResponse';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import type { OrderData } from '@/services/analytics/eventData';
import type { CartHost } from './CartHost';
import type { CartJson } from './CartJson';
import { CartSummaryUtil } from './CartSummaryUtil';
import { sendCart } from './findLostOrder';
import type { Order } from './Order';
import type { Prices } from './Prices';

interface CompletionHost extends CartHost {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'analytics'>;
  readonly id: number;
  readonly cartNumber: string;
  readonly prices: Prices | null;
  readonly allOrders: readonly Order[];
  readonly selectedOrdersProductsIdsAndQuantities: readonly { readonly id: string; readonly quantity: number }[];
  isOrderInDoubt: boolean;
  completeCartLoadingState: LoadingState;
  initiatedOrder: OrderData | null;
  summaryErrorMessage: string;
  summaryErrorCode: number | null;
  toServerJSON(): object;
  forgetLostProjects(uuids: readonly string[]): void;
}

/** Orders what is selected. The cart that comes back is the next one. */
export function* completeCart(cart: CompletionHost) {
  // While a request is under way another call ends here, so the cart is not sent twice at once.
  if (cart.completeCartLoadingState === LoadingState.LOADING) return false;
  const { api, errorTracking, analytics } = cart.services;
  // Kept outside send because the boolean from runRequest does not tell a refusal from a lost
  // answer, and the last branch needs to know.
  let response: ApiResponse<unknown> | undefined;
  let uuids: string[] = [];
  const isCompleted = yield* runRequest({
    send: async () => {
      response = await sendCart(cart, () =>
        cart.requestCart(
          (_state) => api.completeCart<CartJson>({ _state, data: cart.toServerJSON() }),
          (data) => {
            // Read before the callback hands over the next cart, while the host still describes
            // what was ordered.
            uuids = cart.allOrders.map(({ uuid }) => uuid);
            cart.initiatedOrder = describeOrder(cart);
            return data?.cart;
          },
        ),
      );
      return response;
    },
    setState: (state) => (cart.completeCartLoadingState = state),
    errorTracking,
    getProblemOptions: (code) => {
      cart.summaryErrorMessage = CartSummaryUtil.getErrorMessage(code);
      // A failure without a code keeps the former one; findLostOrder takes any code but null as a
      // refusal still to be shown.
      cart.summaryErrorCode = code || cart.summaryErrorCode;
      return {
        showToastOnExpectedError: false,
        sendExpectedErrorToTrackingService: !CartSummaryUtil.isKnownCode(code),
      };
    },
  });
  if (isCompleted) {
    cart.forgetLostProjects(uuids);
    if (cart.initiatedOrder) analytics.createOrder(cart.initiatedOrder);
  } else if (response?.problem === ApiProblem.CLIENT_ERROR) {
    // A refusal is shown like an error, with its reason and the way back to the cart.
    cart.completeCartLoadingState = LoadingState.ERROR;
  }
  return isCompleted;
}

/**
 * Ids and quantities are parallel lists: one of a and three of b give [a, b] and [1, 3]. Without
 * prices the price is 0.
 */
function describeOrder({ cartNumber, prices, selectedOrdersProductsIdsAndQuantities: products }: CompletionHost) {
  return {
    af_order_id: cartNumber,
    af_content_id: products.map(({ id }) => id),
    af_quantity: products.map(({ quantity }) => quantity),
    af_currency: prices?.sum.currency ?? '',
    af_price: prices?.sum.value ?? 0,
  };
}
