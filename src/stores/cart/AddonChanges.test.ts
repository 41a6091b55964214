import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { installTexts } from '@/i18n/t';
import { noNetwork, refusal } from '../../../tests/fakeServices';
import { openCart } from '../../../tests/openCart';
import { sampleOption, sampleOrder } from './sampleCart';

beforeAll(() => installTexts('en', 'quillmere'));
beforeEach(() => void vi.useFakeTimers());

/** Lets every answer that is there arrive. */
const settle = () => vi.advanceTimersByTimeAsync(0);

type Symbol = 'paper' | 'box' | 'card';
type Fate = 'done' | 'answer lost' | 'never arrived' | 'refused';
interface Toggle {
  readonly option: Symbol;
  readonly variant: string;
}

const papers = ['matte', 'silk', 'pearl'].map((name, id) =>
  sampleOption({ id, name, symbol: 'paper', checkedValue: name, uncheckedValue: 'none' }),
);
const extras = ['box', 'card'].map((name, id) => sampleOption({ id, name, symbol: name }));

const namesOf = (symbol: string) =>
  [...papers, ...extras].filter((option) => option.symbol === symbol).map(({ name }) => name);

/** The shop has one value for each symbol, so it takes one of the papers, and any of the extras. */
function openPaperShop({ paper = 'none', getFate = (): Fate => 'done' }) {
  const values: Record<string, string> = { paper };
  const describe = () => {
    const [improvements, upselling] = [papers, extras].map((options) => ({
      name: 'Group',
      options: options.map((option) => ({ ...option, checked: values[option.symbol] === option.checkedValue })),
    }));
    return { improvements: [improvements!], upselling: upselling! };
  };
  const fates: Partial<Record<Symbol, Fate>> = {};
  const cart = openCart([sampleOrder(1, describe())], {
    toggleAddonForOrder: async ({ option, variant }: Toggle) => {
      const fate = (fates[option] = getFate());
      const response = await cart.shop.receive('toggleAddon', {}, () => {
        if (fate === 'done' || fate === 'answer lost') values[option] = variant;
        cart.shop.changeOrder(1, describe());
      });
      if (fate === 'refused') return refusal(422);
      return fate === 'done' ? response : noNetwork;
    },
  });
  const { shop, store, order } = cart;
  return {
    ...cart,
    fates,
    tap: (name: string) =>
      void store.toggleAddonSelection(
        order(1),
        order(1).addonOptions.find((option) => option.name === name)!,
      ),
    getShown: () => order(1).selectedAddons.map(({ name }) => name),
    getOrdered: () =>
      [...papers, ...extras]
        .filter(({ symbol, checkedValue }) => values[symbol] === checkedValue)
        .map(({ name }) => name),
    answerAll: async () => {
      for (; shop.requests.length; await settle()) shop.requests[0]!.answer();
    },
  };
}

test.each([
  ['the old one is unticked', 'matte', ['silk', 'matte'], ['silk']],
  ['the new one is unticked again', 'matte', ['silk', 'silk'], ['matte']],
  ['the newest of three is unticked again', 'matte', ['silk', 'pearl', 'pearl'], ['silk']],
  ['all are unticked', 'matte', ['silk', 'matte', 'silk'], []],
  ['the only one is unticked', 'matte', ['matte'], []],
])('of papers that exclude each other the one ticked last is ordered: %s', async (_, paper, taps, expected) => {
  const { tap, answerAll, getShown, getOrdered } = openPaperShop({ paper });
  for (const name of taps) tap(name);
  await answerAll();
  expect([getShown(), getOrdered()]).toEqual([expected, expected]);
});

test('a paper that the shop refuses is not sent again with the next tap', async () => {
  const fates: Fate[] = ['refused', 'done'];
  const { tap, answerAll, getShown, getOrdered } = openPaperShop({ paper: 'matte', getFate: () => fates.shift()! });
  for (const name of ['silk', 'matte']) tap(name);
  await answerAll();
  expect([getShown(), getOrdered()]).toEqual([[], []]);
});

test.each([
  ['is offered twice goes from both places', false, []],
  ['shares only its symbol with another one leaves that alone', true, ['card']],
])('an add-on that %s', async (_, hasOwnValues, left) => {
  const ticked = new Set(['box', 'card']);
  const describe = () => ({
    improvements: [],
    upselling: {
      name: 'Extras',
      options: ['box', 'card'].map((name, id) => {
        const values = hasOwnValues && { checkedValue: `with ${name}`, uncheckedValue: `without ${name}` };
        return sampleOption({ id, name, symbol: 'extra', checked: ticked.has(name), ...values });
      }),
    },
  });
  const { shop, store, order, optionOf } = openCart([sampleOrder(1, describe())], {
    toggleAddonForOrder: ({ variant }: Toggle) =>
      shop.receive('toggleAddon', {}, () => {
        if (variant === 'no') ticked.clear();
        ticked.delete(variant.replace('without ', ''));
        shop.changeOrder(1, describe());
      }),
  });
  void store.toggleAddonSelection(order(1), optionOf(1, 0));
  shop.requests[0]!.answer();
  await settle();
  expect([order(1).selectedAddons.map(({ name }) => name), [...ticked]]).toEqual([left, left]);
});

test('whatever is tapped and goes wrong, the screen ends as the shop, and with what was chosen last', async () => {
  let state = 1;
  const draw = <Item>(items: readonly Item[]): Item => {
    state = (state * 48271) % 2147483647;
    return items[state % items.length]!;
  };
  const wrong: (readonly string[])[][] = [];
  for (let run = 0; run < 400; run += 1) {
    const isSound = draw([true, false]);
    const { shop, store, order, fates, tap, getShown, getOrdered, answerAll } = openPaperShop({
      paper: draw(['none', 'matte', 'silk']),
      getFate: () => (isSound ? 'done' : draw(['done', 'answer lost', 'never arrived', 'refused'])),
    });
    shop.isLazy = draw([true, false]);
    const taps: string[] = [];
    const story = [getShown()];
    /** After the last tap on each choice. */
    const views = new Map<Symbol, { readonly tapped: string; readonly ticked: readonly string[] }>();
    for (let count = draw([1, 2, 3, 5, 8, 13]); count > 0; count -= 1) {
      const { name: tapped, symbol } = draw([...papers, ...papers, ...extras]);
      tap(tapped);
      taps.push(tapped);
      const ticked = namesOf(symbol).filter((name) => getShown().includes(name));
      ticked.sort((one, other) => taps.lastIndexOf(one) - taps.lastIndexOf(other));
      views.set(symbol as Symbol, { tapped, ticked });
      story.push([`${tapped}:`, ...getShown()]);
      if (draw([true, false, false])) void store.markProjectAsUploaded('project-1');
      while (shop.requests.length && draw([true, false])) {
        draw(shop.requests).answer();
        await settle();
        story.push(['answer:', ...getShown()]);
      }
    }
    await answerAll();
    story.push(['end:', ...getShown()]);
    const isAsChosen = [...views].every(([symbol, { tapped, ticked }]) => {
      const ordered = namesOf(symbol).filter((name) => getOrdered().includes(name));
      if (isSound) return ordered.join() === ticked.slice(-1).join();
      return fates[symbol] !== 'done' || ordered.includes(tapped) === ticked.includes(tapped);
    });
    const isQuiet = store.toggleAddonsLoadingState === 'done' && order(1).loadingState === 'done';
    if (!isAsChosen || !isQuiet || getShown().join() !== getOrdered().join()) wrong.push(story);
  }
  expect(wrong).toEqual([]);
});
