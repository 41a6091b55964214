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

type Options = readonly OrderAddonCheckboxOption[];

interface Tick {
  readonly option: OrderAddonCheckboxOption;
  readonly checked: boolean;
}

/** What the customer changes about a single add-on, or about papers of which the shop takes only one. */
interface Choice {
  readonly order: Order;
  /** One of them. */
  readonly option: OrderAddonCheckboxOption;
  /** In the order of their requests. */
  ticks: readonly Tick[];
  /** What looked ticked before these, the latest last. That one is what the shop has. */
  ticked: Options;
}

/**
 * Add-ons that were ticked or unticked, each with a request of its own. The answer may untick others: paper is either
 * matte or silk. Until then both look ticked, and the customer may untick either.
 */
export class AddonChanges {
  private choices: readonly Choice[] = [];

  constructor(private readonly cart: AddonHost) {}

  has(orderId: number): boolean {
    return this.choices.some(({ order }) => order.id === orderId);
  }

  /** The option may be one of an earlier answer. Nobody can cancel this: the shop is told at once. */
  async toggle(order: Order, option: OrderAddonCheckboxOption): Promise<void> {
    await this.run(order, option.key);
  }

  /** Over an answer that may not know of them. */
  layOver(): void {
    for (const choice of this.choices) {
      const accepted = this.findOptions(choice).filter(({ checked }) => checked);
      choice.ticked = accepted.length ? [...leaveOut(choice.ticked, accepted), ...accepted] : [];
      this.show(choice);
    }
  }

  private readonly run = flow(function* (this: AddonChanges, order: Order, optionKey: string) {
    const { cart } = this;
    const option = order.addonOptions.find(({ key }) => key === optionKey);
    if (!option) return;
    const choice = this.getChoice(order, option);
    const tick: Tick = { option, checked: !option.checked };
    choice.ticks = [...choice.ticks, tick];
    this.show(choice);
    order.setLoadingState(LoadingState.LOADING);
    cart.toggleAddonsLoadingState = LoadingState.LOADING;

    let ending: LoadingState = LoadingState.LOADING;
    yield* runRequest({
      send: () => order.changeInTurn(() => this.send(choice, tick)),
      setState: (state) => (ending = state),
      // The order may have been removed while the tick waited.
      isWanted: () => cart.getOrderById(order.id) !== undefined,
      errorTracking: cart.services.errorTracking,
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
    showMissingConnection(ending);
    cart.endChange(order.id, LoadingState.DONE);
    cart.toggleAddonsLoadingState = this.choices.length ? LoadingState.LOADING : LoadingState.DONE;
  }).bind(this);

  /** Ends the tick before the next one has its turn. */
  private async send(choice: Choice, tick: Tick) {
    const { cart } = this;
    const { symbol, uncheckedValue } = tick.option;
    // Without matte paper there is still the silk one, if that looks ticked: "no paper" would take away both.
    const chosen = change(choice.ticked, tick).at(-1);
    try {
      return await cart.requestCart(
        (_state) =>
          cart.services.api.toggleAddonForOrder<CartJson>({
            orderId: choice.order.id,
            option: symbol,
            variant: chosen ? chosen.checkedValue : uncheckedValue,
            _state,
          }),
        (json) => {
          choice.ticked = change(choice.ticked, tick);
          this.end(choice, tick);
          return json;
        },
      );
    } finally {
      this.end(choice, tick);
    }
  }

  private end(choice: Choice, tick: Tick): void {
    if (!choice.ticks.includes(tick)) return;
    choice.ticks = choice.ticks.filter((other) => other !== tick);
    if (!choice.ticks.length) {
      this.choices = this.choices.filter((other) => other !== choice);
      choice.ticked = choice.ticked.slice(-1);
    }
    this.show(choice);
  }

  private show(choice: Choice): void {
    const ticked = choice.ticks.reduce(change, choice.ticked);
    for (const option of this.findOptions(choice)) {
      if (option.checked !== ticked.some(({ key }) => key === option.key)) option.toggleSelection();
    }
  }

  private getChoice(order: Order, option: OrderAddonCheckboxOption): Choice {
    const known = this.choices.find((choice) => choice.order.id === order.id && isSameChoice(choice.option, option));
    if (known) return known;
    const choice: Choice = { order, option, ticks: [], ticked: [] };
    choice.ticked = this.findOptions(choice).filter(({ checked }) => checked);
    this.choices = [...this.choices, choice];
    return choice;
  }

  private findOptions({ order, option }: Choice): Options {
    const options = this.cart.getOrderById(order.id)?.addonOptions ?? [];
    return options.filter((other) => isSameChoice(other, option));
  }
}

/** "No paper" is one value of the paper, whichever of them it is sent for. */
const isSameChoice = (one: OrderAddonCheckboxOption, other: OrderAddonCheckboxOption) =>
  one.key === other.key || (one.symbol === other.symbol && one.uncheckedValue === other.uncheckedValue);

const leaveOut = (options: Options, others: Options) =>
  options.filter(({ key }) => !others.some((other) => other.key === key));

const change = (ticked: Options, { option, checked }: Tick): Options => [
  ...leaveOut(ticked, [option]),
  ...(checked ? [option] : []),
];
