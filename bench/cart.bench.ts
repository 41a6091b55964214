import type { CartJson } from '@/stores/cart/CartJson';
import { sampleCart, sampleOption, sampleOrder } from '@/stores/cart/sampleCart';
import { openCart } from '../tests/openCart';
import { median, row } from './support/measure';

/** Enough for the first runs, in which the engine still compiles, not to count. */
const RUNS = 201;

/** 200 orders with 14 add-ons each. */
function createLargeCart(sum: number, checked: boolean): CartJson {
  const options = Array.from({ length: 7 }, (_, id) => sampleOption({ id, symbol: `addon-${id}`, checked }));
  const groups = { improvements: [{ name: 'Make it nicer', options }], upselling: { name: 'Often added', options } };
  const orders = Array.from({ length: 200 }, (_, id) =>
    sampleOrder(id + 1, { ...groups, sumPrice: { value: sum, currency: 'PLN' } }),
  );
  return sampleCart(orders);
}

for (const [title, carts] of [
  ['changes nothing', [createLargeCart(100, true)]],
  ['changes every order', [createLargeCart(100, true), createLargeCart(90, false)]],
] as const) {
  row(`Take over an answer about 200 orders with 14 add-ons that ${title}`, async () => {
    const { store } = openCart([]);
    const text = JSON.stringify(carts[0]);
    let count = 0;
    return {
      figure: await median(() => store.updateFromJson(carts[(count += 1) % carts.length]), RUNS),
      comparedWith: 'JSON.parse',
      reference: await median(() => JSON.parse(text)),
      limit: 8,
    };
  });
}
