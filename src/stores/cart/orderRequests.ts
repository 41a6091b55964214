/*
 * Adds an order to the cart and removes one from it, each as a generator that passes its request
 * through requestCart and runRequest. The answer reaches the caller by way of the cart: addOrder
 * looks its order up there by uuid once the request is done. Both then ask anew which products
 * exclude each other, without waiting for the reply, and neither does so after a failure.
 */
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import { ApiProblem } from '@/services/api/ApiResponse';
import type { NewOrderBody } from '@/services/api/requests';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import type { CartHost } from './CartHost';
import type { Order } from './Order';
import { showMissingConnection } from './showMissingConnection';

interface OrdersHost extends CartHost {
  readonly services: Pick<AppServices, 'api' | 'errorTracking' | 'analytics'>;
  /** Those made in this app. */
  readonly orders: readonly Order[];
  /**
   * Set only for an order whose uuid was not in the cart before; sending a known one again leaves
   * it as it is.
   */
  newOrderId: number | null;
  addOrderLoadingState: LoadingState;
  removeOrderLoadingState: LoadingState;
  getOrderByUuid(uuid: string): Order | undefined;
}

export interface VariantSource {
  readonly offer: { readonly variants: readonly Pick<Variant, 'id' | 'virtualProductHash'>[] } | null;
  renewOffer(longestAge: number): Promise<void>;
}

/**
 * The new order; null when it failed. The shop renews the keys of its variants from time to time, and then refuses those
 * of an earlier offer: a project is sent once more if its variant has a new key.
 */
export function* addOrder(cart: OrdersHost, order: Omit<NewOrderBody, '_state'>, offerStore: VariantSource) {
  const { api, errorTracking } = cart.services;
  // Has to be read before the request, since afterwards the cart holds the uuid in either case.
  const isNew = !cart.getOrderByUuid(order.uuid);
  // The key comes after the spread so that it replaces the one in order. A second attempt goes
  // through requestCart again and gets its _state from there.
  const send = (virtualProductHash: string) =>
    cart.requestCart((_state) => api.addOrder({ ...order, virtualProductHash, _state }));
  const formerKey = order.virtualProductHash;
  // The variant is found by its key while the earlier offer is still loaded. Its id is what finds
  // it again after the renewal, when the key may differ.
  const variant = offerStore.offer?.variants.find(({ virtualProductHash }) => virtualProductHash === formerKey);
  const isAnswered = yield* runRequest({
    send: async () => {
      const response = await send(formerKey);
      // Of a request that got lost nobody knows what has become of it, and a 401 ends the sign-in.
      if (!variant || response.problem !== ApiProblem.CLIENT_ERROR || response.status === 401) return response;
      await offerStore.renewOffer(0);
      const key = offerStore.offer?.variants.find(({ id }) => id === variant.id)?.virtualProductHash ?? formerKey;
      // If key A has become B, the project is sent again with B. If it is still A, or the variant
      // is gone, the first refusal stands, as the same request would gain nothing.
      return key === formerKey ? response : send(key);
    },
    setState: (state) => (cart.addOrderLoadingState = state),
    errorTracking,
    getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
  });
  if (!isAnswered) return null;
  void cart.fetchCartExclusionMessage();
  const added = cart.getOrderByUuid(order.uuid);
  // An answer without the order counts as a failure: the state becomes ERROR and the caller gets
  // null.
  if (!added) cart.addOrderLoadingState = LoadingState.ERROR;
  else if (isNew) cart.newOrderId = added.id;
  return added ?? null;
}

export function* removeOrder(
  cart: OrdersHost,
  orderId: number,
  myProjectsStore: { removeProjectsAddedToCart(projectIds: readonly string[]): void },
) {
  // Held from before the request, because its uuid, product and price are needed after it has left
  // the cart.
  const order = cart.getOrderById(orderId);
  if (!order) return;
  const { api, errorTracking, analytics } = cart.services;
  const isRemoved = yield* runRequest({
    send: () => cart.requestCart((_state) => api.removeOrder(orderId, { _state })),
    setState: (state) => (cart.removeOrderLoadingState = state),
    errorTracking,
    getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
  });
  showMissingConnection(cart.removeOrderLoadingState);
  if (!isRemoved) return;
  void cart.fetchCartExclusionMessage();
  if (order.uuid) myProjectsStore.removeProjectsAddedToCart([order.uuid]);
  const data = {
    af_content_id: order.tarnwellProductId,
    af_content_type: order.productGroup,
    af_currency: order.sumPrice.currency,
    af_price: order.sumPrice.value,
  };
  // The second argument is true when no order made in this app is left; web orders are not
  // counted.
  analytics.removeFromCart(data, !cart.orders.length);
}
