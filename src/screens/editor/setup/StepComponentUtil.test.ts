/*
 * Tests how the list of months is cut and how values are matched to a product.
 */
import { expect, test } from 'vitest';
import { StepComponentUtil } from './StepComponentUtil';

test.each([
  ['d', 2, 'bcdef'],
  ['b', 3, 'abcde'],
  ['l', 2, 'jkl'],
  ['d', 0, 'd'],
])('around %s, %i months either way are offered', (centre, range, expected) => {
  // Around l, at position 11, a range of 2 cuts from 9 to the end.
  const months = Array.from('abcdefghijkl', (id) => ({ id }));
  const offered = StepComponentUtil.getAttributeValuesWithinRange(months, { id: centre }, range);
  expect(offered.map(({ id }) => id).join('')).toBe(expected);
});

test.each([
  [' 12, 34 ', true],
  ['12,345', false],
  ['', true],
  [undefined, true],
])('a value made for %j is offered for product 34: %s', (productIds, isOffered) => {
  // Whole ids are compared, so 345 does not count as 34.
  const value = { getAdditionalFieldById: () => (productIds === undefined ? undefined : { value: productIds }) };
  expect(StepComponentUtil.filterAvailableProductId(value, '34')).toBe(isOffered);
});
