/*
 * Shows each check or uncheck at once and tells the shop of all of them in one request after a
 * pause. One counter covers the whole selection, so a tap on any order outdates the request under
 * way. Pending choices are laid over other cart answers until the newest request is accepted,
 * which forgets them, or fails, which puts back the selection from before the taps.
 */
import { flow } from 'mobx';
import { debounce } from '@/common/debounce';
import { LoadingState } from '@/common/LoadingState';
import { toast } from '@/platform/toast';
import { runRequest } from '@/services/api/runRequest';
import type { ChangingCartHost } from './CartHost';
import type { CartJson } from './CartJson';
import type { Order } from './Order';
import { showMissingConnection } from './showMissingConnection';

interface SelectionHost extends ChangingCartHost {
  changeSelectionLoadingState: LoadingState;
}

interface SelectionChange {
  /** The selection before the first of the taps. */
  readonly before: boolean;
  /**
   * What the latest tap made of it.
   */
  readonly selected: boolean;
}

/** Orders that were checked or unchecked. One request tells of all, since every request carries the whole selection. */
export class SelectionChanges {
  private readonly pendingSelections = new Map<number, SelectionChange>();
  private requestCounterSelection = 0;
  private readonly sendLater: () => void;

  constructor(private readonly cart: SelectionHost) {
    this.sendLater = debounce(() => void this.sendBatchUpdateSelection(), cart.debounceWait);
  }

  toggle(order: Order): void {
    // Read before toggling and kept from the first tap on. A checked order tapped twice has before
    // true and selected true; taking it anew at the second tap would give false.
    const before = this.pendingSelections.get(order.id)?.before ?? order.selected;
    order.toggleSelectionLocally();
    // Whoever was told to select something has done so.
    if (order.selected) toast.settle('selection');
    this.pendingSelections.set(order.id, { before, selected: order.selected });
    this.cart.changeSelectionLoadingState = LoadingState.LOADING;
    this.requestCounterSelection += 1;
    this.sendLater();
  }

  /** Over an answer that may not know of them. */
  layOver(): void {
    for (const [id, { selected }] of this.pendingSelections) this.select(id, selected);
  }

  private readonly sendBatchUpdateSelection = flow(function* (this: SelectionChanges) {
    // Remembers which tap this request belongs to, as the counter goes on during the wait.
    const { cart, requestCounterSelection: number } = this;
    const { api, errorTracking } = cart.services;
    const isNewest = () => number === this.requestCounterSelection;
    const isAccepted = yield* runRequest({
      send: () =>
        cart.requestCart(
          (_state) => api.getCart<CartJson>({ _state }),
          (json) => {
            // The entries stay for the newer request, which needs them for layOver and for taking
            // back.
            if (!isNewest()) return null;
            // Cleared before the cart takes the answer over, so that layOver finds nothing to put
            // over the shop's own selection.
            this.pendingSelections.clear();
            return json;
          },
        ),
      setState: (state) => (cart.changeSelectionLoadingState = state),
      isWanted: isNewest,
      errorTracking,
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
    // A failed request that is outdated takes nothing back, because the newer one decides.
    if (isAccepted) void cart.fetchCartExclusionMessage();
    else if (isNewest()) this.takeBack();
  }).bind(this);

  private takeBack(): void {
    // Must run before the entries are cleared, as they alone know the earlier selection.
    for (const [id, { before }] of this.pendingSelections) this.select(id, before);
    this.pendingSelections.clear();
    showMissingConnection(this.cart.changeSelectionLoadingState);
  }

  private select(orderId: number, selected: boolean): void {
    // With a value given, the order is set to it rather than flipped. One that has left the cart
    // is skipped.
    this.cart.getOrderById(orderId)?.toggleSelectionLocally(selected);
  }
}
