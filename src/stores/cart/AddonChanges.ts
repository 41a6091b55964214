import { flow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { runRequest } from '@/services/api/runRequest';
import type { ChangingCartHost } from './CartHost';
import type { CartJson } from './CartJson';
import type { Order } from './Order';
import type { OrderAddonCheckboxOption, OrderAddonCheckboxOptionJson } from './OrderAddonCheckboxOption';
import { showMissingConnection } from './showMissingConnection';

interface AddonHost extends ChangingCartHost {
  toggleAddonsLoadingState: LoadingState;
}

interface OptionKey {
  readonly orderId: number;
  readonly optionId: OrderAddonCheckboxOption['id'];
}

interface Tick extends OptionKey {
  readonly checked: boolean;
  /** What the shop knows. */
  accepted: boolean;
}

/** Add-ons that were ticked or unticked, each with a request of its own. */
export class AddonChanges {
  /** In the order of their requests. */
  private ticks: readonly Tick[] = [];

  constructor(private readonly cart: AddonHost) {}

  has(orderId: number): boolean {
    return this.ticks.some((tick) => tick.orderId === orderId);
  }

  /** The option may be one of an earlier answer. Nobody can cancel this: the shop is told at once. */
  async toggle(order: Order, option: OrderAddonCheckboxOption): Promise<void> {
    await this.run(order, option.id);
  }

  /** Over an answer that may not know of them. */
  layOver(): void {
    const found = this.ticks.map((tick) => ({ tick, option: this.findOption(tick) }));
    for (const { tick, option } of found) tick.accepted = option?.checked ?? tick.accepted;
    for (const { tick, option } of found) check(option, tick.checked);
  }

  private readonly run = flow(function* (this: AddonChanges, order: Order, optionId: Tick['optionId']) {
    const { cart } = this;
    const { api, errorTracking } = cart.services;
    const option = order.addonOptions.find(({ id }) => id === optionId);
    if (!option) return;
    const accepted = this.getAccepted(order.id, option);
    option.toggleSelection();
    const { checked, symbol, checkedValue, uncheckedValue } = option;
    const tick: Tick = { orderId: order.id, optionId, checked, accepted };
    this.ticks = [...this.ticks, tick];
    order.setLoadingState(LoadingState.LOADING);
    cart.toggleAddonsLoadingState = LoadingState.LOADING;

    let ending: LoadingState = LoadingState.LOADING;
    const isAccepted = yield* runRequest({
      send: () =>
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
            return this.keepAddons(json, order.id);
          },
        ),
      setState: (state) => (ending = state),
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

  /** The answer to a tick may not know of the next one yet, so the order keeps the add-ons that it shows. */
  private keepAddons(json: CartJson, orderId: number): CartJson {
    const order = this.cart.getOrderById(orderId);
    if (!order) return json;
    const { improvements, upselling } = order.toServerJSON();
    const toAccepted = <Group extends { readonly options: readonly OrderAddonCheckboxOptionJson[] }>(group: Group) => ({
      ...group,
      options: group.options.map((option) => ({ ...option, checked: this.getAccepted(orderId, option) })),
    });
    const addons = { improvements: improvements.map(toAccepted), upselling: toAccepted(upselling) };
    return { ...json, orders: json.orders.map((other) => (other.id === orderId ? { ...other, ...addons } : other)) };
  }

  private getAccepted(orderId: number, { id, checked }: Pick<OrderAddonCheckboxOption, 'id' | 'checked'>): boolean {
    return this.findLast({ orderId, optionId: id })?.accepted ?? checked;
  }

  private findLast(option: OptionKey): Tick | undefined {
    return this.ticks.findLast((tick) => isSameOption(tick, option));
  }

  private findOption({ orderId, optionId }: OptionKey): OrderAddonCheckboxOption | undefined {
    return this.cart.getOrderById(orderId)?.addonOptions.find(({ id }) => id === optionId);
  }
}

const isSameOption = (one: OptionKey, other: OptionKey) =>
  one.orderId === other.orderId && one.optionId === other.optionId;

function check(option: OrderAddonCheckboxOption | undefined, checked: boolean): void {
  if (option && option.checked !== checked) option.toggleSelection();
}
