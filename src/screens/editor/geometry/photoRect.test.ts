/*
 * Checks that the box computed for a whole photo puts its crop exactly on the slot, first with
 * fixed numbers and then by turning the box and measuring where the crop ends up.
 */
import { expect, test } from 'vitest';
import { calculatePhotoRect } from './photoRect';

const whole = { x: 0, y: 0, width: 1, height: 1 };

test.each([
  ['a crop', [200, 100], { x: 0.25, y: 0.1, width: 0.5, height: 0.5 }, 0, 1, [-100, -20, 400, 200]],
  ['a landscape photo on its side', [100, 150], whole, 1, 1.5, [-25, 25, 150, 100]],
  ['a portrait photo on its side', [100, 100], { x: 0.25, y: 0, width: 0.5, height: 1 }, 1, 0.5, [0, -50, 100, 200]],
  ['an upside-down photo', [300, 200], whole, 2, 1.5, [0, 0, 300, 200]],
] as const)('%s fills its slot', (_, [width, height], imageRect, imageRotated, ratio, expected) => {
  const rect = calculatePhotoRect({ width, height }, { imageRect, imageRotated, photo: { ratio } });
  // Adding 0 turns -0 into 0, which toEqual tells apart; a crop that starts at 0 yields -0.
  expect([rect.x, rect.y, rect.width, rect.height].map((value) => Number(value.toFixed(6)) + 0)).toEqual(expected);
});

test('a turned crop lies exactly on the slot', () => {
  const slot = { width: 120, height: 90 };
  // The photo is 3 : 2; on its side it shows 2 : 3, of which the crop has the slot's shape.
  const imageRect = { x: 0.1, y: 0.3, width: 0.8, height: 0.4 };
  const ratio = 1.5;
  for (const imageRotated of [1, 3]) {
    const { x, y, width, height } = calculatePhotoRect(slot, { imageRect, imageRotated, photo: { ratio } });
    // A quarter turn about the centre swaps the sides and moves the corner by half their
    // difference. The box is 225 × 150 here, so it becomes 150 × 225, of which the crop takes 0.8
    // × 150 = 120 and 0.4 × 225 = 90.
    const turned = { left: x + (width - height) / 2, top: y + (height - width) / 2, width: height, height: width };
    expect(turned.left + imageRect.x * turned.width).toBeCloseTo(0, 9);
    expect(turned.top + imageRect.y * turned.height).toBeCloseTo(0, 9);
    expect([imageRect.width * turned.width, imageRect.height * turned.height]).toEqual([
      expect.closeTo(slot.width, 9),
      expect.closeTo(slot.height, 9),
    ]);
  }
});
