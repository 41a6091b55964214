import { expect, test } from 'vitest';
import { Price } from './Price';

test.each([
  [1299, 'CZK', '1299 Kč'],
  [12.5, 'CZK', '12.5 Kč'],
  [61, 'PLN', '61,00 zł'],
  [39.65, 'PLN', '39,65 zł'],
  [12.5, 'EUR', '12,50 €'],
  [9.99, 'GBP', '£ 9,99'],
  [1234.5, 'USD', '$ 1234,50'],
  [5, 'CHF', 'CHF 5,00'],
])('%d %s is shown as "%s"', (value, currency, text) => {
  expect(new Price({ value, currency }).formattedPrice).toBe(text);
});

test.each([null, undefined, 'free', '12.50', NaN])('the amount %j shows as no price', (value) => {
  const price = new Price({ value: value as number, currency: 'PLN' });
  expect([price.formattedPrice, price.toString]).toEqual(['', '']);
  // Neither may it pass for an order that costs nothing.
  expect(price.value <= 0).toBe(false);
});

test.each([
  [61, 39.65, '-35%'],
  [100, 66.5, '-34%'],
  [59.99, 49.99, '-17%'],
  [12, 9.9, '-18%'],
])('from %d to %d is %s', (old, value, text) => {
  const price = new Price({ value, currency: 'PLN' });
  expect(new Price({ value: old, currency: 'PLN' }).getFormattedPercentageOffNewPrice(price)).toBe(text);
});

test.each(['pln', 'SEK', 'toString', ''])('"%s" is no currency of the shop', (currency) => {
  expect(() => new Price({ value: 1, currency })).toThrow('Unsupported currency');
});
