import { expect, test } from 'vitest';
import { maskText } from './maskText';

test.each([
  ['99-999', '12', '12'],
  ['99-999', '12-', '12'],
  ['99-999', '123', '12-3'],
  ['99-999', ' 12 x 345 678', '12-345'],
  ['999-999-99-99', '1234563218', '123-456-32-18'],
  ['999-999-99-99', '123-456-32-18', '123-456-32-18'],
  ['S9999999S', '-B1234567x', 'B1234567x'],
  ['A99', '1a23', 'a23'],
  ['', '12', ''],
])('in the mask "%s", "%s" becomes "%s"', (mask, text, masked) => {
  expect(maskText(mask, text)).toBe(masked);
});
