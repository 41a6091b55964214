/*
 * Checks the arithmetic of VisibleCards on one small column, without drawing anything: which card
 * counts as watched, which ones are drawn, and when a scroll reports a change.
 */
import { expect, test } from 'vitest';
import { VisibleCards } from './VisibleCards';

/** Cards of 180 points with gaps of 20 between them, on a screen of 500. */
function scrollTo(offset: number) {
  const cards = new VisibleCards({ padding: 20, interval: 200 });
  cards.scroll(offset, 500);
  return cards;
}

// At 1000 the range is floor(980 / 200) = 4 to ceil(1480 / 200) - 1 = 7. Four cards are in sight,
// so the last but one, 6, is watched.
test.each([
  ['the top, where two cards stay in place', 0, 2],
  ['the middle, where three or four can be moved', 1000, 6],
  ['the end, where one is left beside the last card', 1540, 8],
  ['the last card alone', 1830, 0],
])('a person who has scrolled to %s looks at card %i', (_, offset, index) => {
  expect(scrollTo(offset).getWatchedIndex(2, 9)).toBe(index);
});

test('cards are drawn one screen ahead, and as long as a hand holds them', () => {
  const cards = scrollTo(1000);
  const drawn = Array.from({ length: 20 }, (_, index) => index).filter((index) => cards.isNear(index, String(index)));
  // Cards 4 to 7 are in sight.
  expect([drawn[0], drawn.at(-1)]).toEqual([0, 11]);
  // Card 15 lies beyond 11, so only being held can make it near.
  cards.setHeld('15');
  expect(cards.isNear(15, '15')).toBe(true);
  expect([cards.scroll(1010, 500), cards.scroll(1200, 500)]).toEqual([false, true]);
});
