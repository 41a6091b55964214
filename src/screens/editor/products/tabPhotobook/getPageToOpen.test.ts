/*
 * Runs both taps through each kind of spread; a row holds the page opened by a left tap, then by a
 * right one.
 */
import { expect, test } from 'vitest';
import { getPageToOpen } from './getPageToOpen';

test('a tap opens the page under the finger, but never the inside of the cover', () => {
  const open = (slideIndex: number, lastIndex = 9) =>
    (['left', 'right'] as const).map((tapped) => getPageToOpen(tapped, slideIndex, lastIndex));
  // The rows are the cover, the first spread, an ordinary one and the last.
  expect([0, 1, 2, 9].map((slideIndex) => open(slideIndex))).toEqual([
    ['left', 'right'],
    ['right', 'right'],
    ['left', 'right'],
    ['left', 'left'],
  ]);
  // A book of one spread has both ends on it.
  expect(open(1, 1)).toEqual(['left', 'left']);
});
