/*
 * Checks by hand-worked numbers where a marker lands behind a day's number and how far the drawing
 * surface reaches beyond a grid. Changing the estimated character widths, the icon sizes or the
 * default margin changes these results.
 */
import { expect, test } from 'vitest';
import { CalendarCelebrationUtil } from './CalendarCelebrationUtil';
import { CalendarGridUtil } from './CalendarGridUtil';

const place = (label: { text: string; textAlign?: string; justifyContent?: string }, type = 'birthday') =>
  CalendarCelebrationUtil.getCelebrationStyle({ width: 25, height: 20 }, type, label, 10, 1.5, 0.25, 0, 300);

test('a marker stands behind the number, whatever its alignment', () => {
  // The font is 42 pixels, so "15" is 42 × (0.3 + 0.6) × 0.25 = 9.45 wide and 42 × 1.2 × 0.25 =
  // 12.6 high. Times 1.5 the marker is 18.9 high, and the icon's 11 : 14 makes it 14.85 wide.
  expect(place({ text: '15', textAlign: 'center', justifyContent: 'center' })).toEqual({
    position: 'absolute',
    left: expect.closeTo(5.075, 9),
    top: expect.closeTo(0.55, 9),
    width: expect.closeTo(14.85, 9),
    height: expect.closeTo(18.9, 9),
    zIndex: 0,
  });
  // The number is 9.45 wide, so the marker sticks out on its side.
  expect(place({ text: '15', textAlign: 'left' }).left).toBeCloseTo(-2.7, 9);
  expect(place({ text: '15', textAlign: 'right' }).left).toBeCloseTo(12.85, 9);
});

test('a marker of an unknown type is a ring and has a size', () => {
  expect(place({ text: '8' }, 'none')).toEqual(place({ text: '8' }, 'other'));
  expect(place({ text: '8' }, 'none').width).toBeGreaterThan(0);
});

test('lines on the edges of a grid are drawn whole', () => {
  const options = { lineThicknessPx: 4 };
  // The default margin of 0.2 gives 20 and 10, to which half the line adds 2.
  expect(CalendarGridUtil.getSVGOffsetPx({ width: 100, height: 50 }, options)).toEqual({ x: 22, y: 12 });
  expect(CalendarGridUtil.getSVGSizePx({ width: 100, height: 50 }, options)).toEqual({ width: 144, height: 74 });
});
