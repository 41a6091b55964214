import { flow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { runRequest } from '@/services/api/runRequest';
import type { ChangingCartHost } from './CartHost';
import type { CartJson } from './CartJson';
import type { Order } from './Order';
import type { OrderAddonCheckboxOption } from './OrderAddonCheckboxOption';
import { showMissingConnection } from './showMissingConnection';

interface AddonHost extends ChangingCartHost {
  toggleAddonsLoadingState: LoadingState;
}

interface OptionKey {
  readonly orderId: number;
  readonly optionKey: string;
}

interface Tick extends OptionKey {
  readonly checked: boolean;
  /** What the shop knows. */
  accepted: boolean;
}

/**
 * Add-ons that were ticked or unticked, each with a request of its own. The answer may untick others: paper is either
 * matte or silk.
 */
export class AddonChanges {
  /** In the order of their requests. */
  private ticks: readonly Tick[] = [];

  constructor(private readonly cart: AddonHost) {}

  has(orderId: number): boolean {
    return this.ticks.some((tick) => tick.orderId === orderId);
  }

  /** The option may be one of an earlier answer. Nobody can cancel this: the shop is told at once. */
  async toggle(order: Order, option: OrderAddonCheckboxOption): Promise<void> {
    await this.run(order, option.key);
  }

  /** Over an answer that may not know of them. */
  layOver(): void {
    const found = this.ticks.map((tick) => ({ tick, option: this.findOption(tick) }));
    for (const { tick, option } of found) tick.accepted = option?.checked ?? tick.accepted;
    for (const { tick, option } of found) check(option, tick.checked);
  }

  private readonly run = flow(function* (this: AddonChanges, order: Order, optionKey: string) {
    const { cart } = this;
    const { api, errorTracking } = cart.services;
    const option = order.addonOptions.find(({ key }) => key === optionKey);
    if (!option) return;
    const accepted = this.findLast({ orderId: order.id, optionKey })?.accepted ?? option.checked;
    option.toggleSelection();
    const { checked, symbol, checkedValue, uncheckedValue } = option;
    const tick: Tick = { orderId: order.id, optionKey, checked, accepted };
    this.ticks = [...this.ticks, tick];
    order.setLoadingState(LoadingState.LOADING);
    cart.toggleAddonsLoadingState = LoadingState.LOADING;

    let ending: LoadingState = LoadingState.LOADING;
    const isAccepted = yield* runRequest({
      send: () =>
        order.changeInTurn(() =>
          cart.requestCart(
            (_state) =>
              api.toggleAddonForOrder<CartJson>({
                orderId: order.id,
                option: symbol,
                variant: checked ? checkedValue : uncheckedValue,
                _state,
              }),
            (json) => {
              this.end(tick, checked);
              return json;
            },
          ),
        ),
      setState: (state) => (ending = state),
      // The order may have been removed while the tick waited.
      isWanted: () => cart.getOrderById(order.id) !== undefined,
      errorTracking,
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
    if (!isAccepted && this.ticks.includes(tick)) {
      this.end(tick, tick.accepted);
      check(this.findOption(tick), this.findLast(tick)?.checked ?? tick.accepted);
      showMissingConnection(ending);
    }
    cart.endChange(order.id, LoadingState.DONE);
    cart.toggleAddonsLoadingState = this.ticks.length ? LoadingState.LOADING : LoadingState.DONE;
  }).bind(this);

  /** What the shop knows now also holds for the other ticks of the same option. */
  private end(ended: Tick, accepted: boolean): void {
    this.ticks = this.ticks.filter((tick) => tick !== ended);
    for (const tick of this.ticks) if (isSameOption(tick, ended)) tick.accepted = accepted;
  }

  private findLast(option: OptionKey): Tick | undefined {
    return this.ticks.findLast((tick) => isSameOption(tick, option));
  }

  private findOption({ orderId, optionKey }: OptionKey): OrderAddonCheckboxOption | undefined {
    return this.cart.getOrderById(orderId)?.addonOptions.find(({ key }) => key === optionKey);
  }
}

const isSameOption = (one: OptionKey, other: OptionKey) =>
  one.orderId === other.orderId && one.optionKey === other.optionKey;

function check(option: OrderAddonCheckboxOption | undefined, checked: boolean): void {
  if (option && option.checked !== checked) option.toggleSelection();
}
