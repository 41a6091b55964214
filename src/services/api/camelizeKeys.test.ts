import { expect, test } from 'vitest';
import { camelizeKeys } from './camelizeKeys';

test('words joined by separators become one, at every depth', () => {
  const answer = { cart_number: 1, 'web--orders': [{ sum_price_a_b: 2 }], _state: 3, last_: 4, a_1: 5, _: 6 };
  expect(camelizeKeys(answer)).toEqual({
    cartNumber: 1,
    webOrders: [{ sumPriceAB: 2 }],
    _state: 3,
    last_: 4,
    a1: 5,
    _: 6,
  });
});

test('a long row of separators in a key takes no time', () => {
  const key = `a${'-'.repeat(100_000)}`;
  const start = performance.now();
  expect(camelizeKeys({ [key]: 1 })).toEqual({ [key]: 1 });
  expect(performance.now() - start).toBeLessThan(1000);
});
