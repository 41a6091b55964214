import { expect, test } from 'vitest';
import { findRestingPage, wrapAround } from './carouselPages';

test.each([
  ['a short flick turns the page', 2.1, 2, 3, 3],
  ['a long drag turns it too when the finger stands still at the end', 2.6, 2, 0, 3],
  ['a short drag turns back', 2.4, 2, 0, 2],
  ['a flick back undoes a long drag', 2.8, 2, -3, 2],
  ['a flick backwards turns back a page', 1.9, 2, -3, 1],
  ['a wild swipe turns no more than one page', 3.7, 2, 20, 3],
  ['a swipe that catches a moving carousel counts from the page that it was heading for', 2.9, 2.7, 3, 3],
])('%s', (_, progress, start, velocity, page) => {
  expect(findRestingPage(progress, start, velocity)).toBe(page);
});

test('in a loop of five, the last item stands right before the first', () => {
  const places = (progress: number) => [0, 1, 2, 3, 4].map((index) => wrapAround(index - progress, 5));
  expect(places(0)).toEqual([0, 1, 2, -2, -1]);
  expect(places(-1)).toEqual([1, 2, -2, -1, 0]);
  expect(places(14)).toEqual([1, 2, -2, -1, 0]);
});
