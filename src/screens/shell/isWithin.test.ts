import { expect, test } from 'vitest';
import { isWithin } from './isWithin';

test.each([
  ['https://shop.example/terms?page=2', 'https://shop.example/terms', true],
  ['https://shop.example/', 'https://shop.example/terms', false],
  ['https://shop.example.evil.test/', 'https://shop.example', false],
  ['https://shop.example@evil.test/', 'https://shop.example', false],
  ['about:blank', 'https://shop.example', false],
])('%s within %s: %s', (address, uri, expected) => {
  expect(isWithin(address, uri)).toBe(expected);
});
