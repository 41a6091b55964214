/*
 * Keeps the latest quantity of each order that was tapped, shows it at once and sends it after a
 * pause in the tapping. An order has an entry in the map from its first tap until the newest
 * request has ended or the order has left the cart. Taps are counted, and a request whose number
 * is no longer the current one may neither change the cart nor end the entry. Cart answers that
 * arrive meanwhile are covered with the pending quantities by layOver.
 */
import { flow } from 'mobx';
import { debounce } from '@/common/debounce';
import { LoadingState } from '@/common/LoadingState';
import { runRequest } from '@/services/api/runRequest';
import type { ChangingCartHost } from './CartHost';
import type { CartJson } from './CartJson';
import type { Order } from './Order';
import { showMissingConnection } from './showMissingConnection';

interface QuantityHost extends ChangingCartHost {
  changeQuantityLoadingState: LoadingState;
}

interface QuantityChange {
  /** What the shop knows. */
  accepted: number;
  /**
   * The quantity of the last tap, shown over whatever other answers say.
   */
  quantity: number;
  /** Of the taps, so that only the answer to the last of them counts. */
  requestCounterQuantity: number;
  /**
   * Made once for each entry, so taps on one order share a timer and don't delay those on another.
   */
  readonly sendLater: () => void;
}

/** Quantities that were changed, each order in a request of its own. */
export class QuantityChanges {
  private readonly pendingQuantities = new Map<number, QuantityChange>();

  constructor(private readonly cart: QuantityHost) {}

  has(orderId: number): boolean {
    return this.pendingQuantities.has(orderId);
  }

  change(order: Order, quantity: number): void {
    // Has to come before the order is updated, because begin takes the order's present quantity as
    // the accepted one. Going from 1 to 2 to 3 leaves accepted 1, quantity 3 and a count of 2.
    const change = this.pendingQuantities.get(order.id) ?? this.begin(order);
    change.quantity = quantity;
    change.requestCounterQuantity += 1;
    order.update({ quantity });
    order.setLoadingState(LoadingState.LOADING);
    this.cart.changeQuantityLoadingState = LoadingState.LOADING;
    change.sendLater();
  }

  /** Over an answer that may not know of them. */
  layOver(): void {
    for (const [id, change] of this.pendingQuantities) {
      const order = this.cart.getOrderById(id);
      if (order) {
        // Read before the next line overwrites it: right after an answer the order holds the
        // shop's quantity, which is what a refusal must return to.
        change.accepted = order.quantity;
        order.update({ quantity: change.quantity });
      } else {
        this.end(id, LoadingState.DONE);
      }
    }
  }

  /**
   * The order's changeInTurn is called apart from its order, so it has to be bound to it.
   */
  private begin({ id, quantity, changeInTurn }: Order): QuantityChange {
    const change: QuantityChange = {
      accepted: quantity,
      quantity,
      requestCounterQuantity: 0,
      sendLater: debounce(
        () => void changeInTurn(() => this.sendBatchUpdateQuantity(id, change)),
        this.cart.debounceWait,
      ),
    };
    this.pendingQuantities.set(id, change);
    return change;
  }

  private readonly sendBatchUpdateQuantity = flow(function* (
    this: QuantityChanges,
    id: number,
    change: QuantityChange,
  ) {
    const { cart } = this;
    const { api, errorTracking } = cart.services;
    // The count at the time of sending; a later tap raises the one in the entry, and the two
    // differ from then on.
    const { requestCounterQuantity: number } = change;
    // The order may have left the cart, too.
    const isNewest = () => this.pendingQuantities.get(id) === change && number === change.requestCounterQuantity;
    const order = cart.getOrderById(id);
    // A wait for its turn may have outlasted another tap, which sends a request of its own.
    if (!order || !isNewest()) return;
    let ending: LoadingState = LoadingState.LOADING;
    const isAccepted = yield* runRequest({
      send: () =>
        cart.requestCart(
          (_state) => api.updateOrder<CartJson>({ data: order.toServerJSON(), _state }),
          (json) => {
            // Taken from outdated answers too. With 1 accepted and taps to 2 and 3, the answer to
            // 2 sets accepted to 2, and a refusal of 3 then goes back to 2 instead of 1.
            change.accepted = findQuantity(json, id) ?? change.accepted;
            if (!isNewest()) return null;
            // The shop may have settled on another quantity. The entry still exists, so without
            // this line layOver would put the requested one back.
            change.quantity = change.accepted;
            return json;
          },
        ),
      setState: (state) => (ending = state),
      isWanted: isNewest,
      errorTracking,
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
    if (isAccepted) void cart.fetchCartExclusionMessage();
    // Someone may have tapped during the request; the entry then belongs to the newer one.
    if (!isNewest()) return;
    if (!isAccepted) {
      cart.getOrderById(id)?.update({ quantity: change.accepted });
      showMissingConnection(ending);
    }
    this.end(id, ending);
  }).bind(this);

  private end(orderId: number, state: LoadingState): void {
    this.pendingQuantities.delete(orderId);
    this.cart.endChange(orderId, state);
    // The entry is deleted first, so the size counts the other orders: the shared state keeps
    // loading while any of them is pending.
    this.cart.changeQuantityLoadingState = this.pendingQuantities.size ? LoadingState.LOADING : state;
  }
}

/**
 * Undefined when the order is in neither list; the caller then keeps the quantity it knew.
 */
const findQuantity = ({ orders, webOrders }: CartJson, orderId: number): number | undefined =>
  [...orders, ...webOrders].find(({ id }) => id === orderId)?.quantity;
