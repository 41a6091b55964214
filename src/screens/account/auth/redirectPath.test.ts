import { expect, test } from 'vitest';
import { redirectPath } from './redirectPath';

test.each([
  ['/profile', '/profile'],
  ['/editor/presentation?step=2#top', '/editor/presentation?step=2#top'],
  ['/sign-in-bonus', '/sign-in-bonus'],
  [undefined, '/'],
  ['', '/'],
  ['profile', '/'],
  [['/profile', '/cart'], '/'],
  ['//shop.example', '/'],
  ['/\\shop.example', '/'],
  ['/\t/shop.example', '/'],
  ['https://shop.example/profile', '/'],
  ['javascript:alert(1)', '/'],
  ['/sign-in?redirect=/sign-in', '/'],
  ['/(auth)/sign-up', '/'],
])('a sign-in that was asked to lead to %j leads to %j', (redirect, path) => {
  expect(redirectPath(redirect)).toBe(path);
});
