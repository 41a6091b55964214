/*
 * Pins the stacking order of components and the steps in which a photo's mark grows with its slot.
 */
import { expect, test } from 'vitest';
import { getMarkSize } from './ImageSlotSize';
import { SlideUtil } from './SlideUtil';

test('what is always on top lies above all others', () => {
  // Of 5 components, the lowest possible on top gets 105, the highest possible other one 104.
  expect(SlideUtil.getComponentZIndex({ isAlwaysOnTop: true }, 5, 1)).toBe(106);
  expect(SlideUtil.getComponentZIndex({ isAlwaysOnTop: false }, 5, 4)).toBe(104);
});

test.each([
  [90, 300, 12],
  [150, 150, 22],
  [200, 400, 32],
])('the mark in a slot of %i × %i is %i wide', (width, height, size) => {
  // An eighth of the shorter side is 11.25, 18.75 and 25 here.
  expect(getMarkSize({ width, height })).toBe(size);
});
