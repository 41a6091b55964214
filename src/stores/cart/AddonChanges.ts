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

interface Tick {
  readonly value: unknown;
  readonly checked: boolean;
}

/** The value of each ticked option, that of the one ticked last at the end. */
type Ticked = readonly unknown[];

/** One value at the shop while it changes: of a single add-on, or of papers that exclude each other. */
interface Choice {
  readonly order: Order;
  /** One of them. */
  readonly option: OrderAddonCheckboxOption;
  readonly before: Ticked;
  /** In the order of their requests, without those that failed. */
  ticks: readonly Tick[];
  requestCount: number;
  /** What the shop has. */
  accepted: Ticked;
}

/**
 * Add-ons that were ticked or unticked, each with a request of its own. The answer may untick others: paper is either
 * matte or silk. Until then both look ticked, and the customer may untick either.
 */
export class AddonChanges {
  private readonly choices = new Set<Choice>();

  constructor(private readonly cart: AddonHost) {}

  has(orderId: number): boolean {
    return [...this.choices].some(({ order }) => order.id === orderId);
  }

  /** The option may be one of an earlier answer. Nobody can cancel this: the shop is told at once. */
  async toggle(order: Order, option: OrderAddonCheckboxOption): Promise<void> {
    await this.run(order, option.key);
  }

  /** Over an answer that may not know of them. */
  layOver(): void {
    for (const choice of this.choices) {
      choice.accepted = readTicked(choice);
      show(choice, replay(choice));
    }
  }

  private readonly run = flow(function* (this: AddonChanges, order: Order, optionKey: string) {
    const { cart, choices } = this;
    const { api, errorTracking } = cart.services;
    const option = order.addonOptions.find(({ key }) => key === optionKey);
    if (!option) return;
    const { symbol, checkedValue, uncheckedValue, checked } = option;
    const choice = [...choices].find((known) => findOptions(known).includes(option)) ?? begin(order, option);
    const tick: Tick = { value: checkedValue, checked: !checked };
    choices.add(choice);
    choice.ticks = [...choice.ticks, tick];
    choice.requestCount += 1;
    show(choice, replay(choice));
    order.setLoadingState(LoadingState.LOADING);
    cart.toggleAddonsLoadingState = LoadingState.LOADING;

    const send = async () => {
      // Without matte paper there is still the silk one, if that looks ticked: "no paper" would take away both.
      const chosen = replay(choice, tick).slice(-1);
      const [variant = uncheckedValue] = chosen;
      const response = await cart.requestCart(
        (_state) => api.toggleAddonForOrder<CartJson>({ orderId: order.id, option: symbol, variant, _state }),
        (json) => {
          // Also where the cart in the answer comes too late, or can't be read.
          choice.accepted = chosen;
          return json;
        },
      );
      if (!response.ok) choice.ticks = choice.ticks.filter((other) => other !== tick);
      return response;
    };
    let ending: LoadingState = LoadingState.LOADING;
    yield* runRequest({
      send: () => order.changeInTurn(send),
      setState: (state) => (ending = state),
      // The order may have been removed while the tick waited.
      isWanted: () => cart.getOrderById(order.id) !== undefined,
      errorTracking,
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
    showMissingConnection(ending);
    choice.requestCount -= 1;
    if (!choice.requestCount) choices.delete(choice);
    show(choice, choice.requestCount ? replay(choice) : choice.accepted);
    cart.endChange(order.id, LoadingState.DONE);
    cart.toggleAddonsLoadingState = choices.size ? LoadingState.LOADING : LoadingState.DONE;
  }).bind(this);
}

function begin(order: Order, option: OrderAddonCheckboxOption): Choice {
  const before = readTicked({ order, option });
  return { order, option, before, ticks: [], requestCount: 0, accepted: before };
}

/** "No paper" is one value, whichever of the papers it is sent for. */
const findOptions = ({ order, option }: Pick<Choice, 'order' | 'option'>) =>
  order.addonOptions.filter(
    ({ symbol, uncheckedValue }) => symbol === option.symbol && uncheckedValue === option.uncheckedValue,
  );

const readTicked = (choice: Pick<Choice, 'order' | 'option'>): Ticked =>
  findOptions(choice).flatMap(({ checked, checkedValue }) => (checked ? [checkedValue] : []));

function show(choice: Choice, ticked: Ticked): void {
  for (const option of findOptions(choice)) {
    if (option.checked !== ticked.includes(option.checkedValue)) option.toggleSelection();
  }
}

/** What looks ticked after all ticks, or after the given one. */
const replay = ({ before, ticks }: Choice, last = ticks.at(-1)): Ticked =>
  ticks.slice(0, ticks.findIndex((tick) => tick === last) + 1).reduce<Ticked>((ticked, { value, checked }) => {
    const others = ticked.filter((other) => other !== value);
    return checked ? [...others, value] : others;
  }, before);
