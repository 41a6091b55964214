/*
 * Checks the generated library through the landscapes that its seeds stand for, at 60 photos and
 * at 2000. The fixed time makes each run see the same photos.
 */
import { expect, test } from 'vitest';
import { createSampleLibrary } from './createSampleLibrary';
import { type Framing, frameShot, shotOf, viewCount } from './Shot';

const now = Date.UTC(2026, 5, 15, 12);
/**
 * Photos whose seed stands for no landscape drop out here, so the list can be shorter than
 * `count`.
 */
const shotsOf = (count: number) => createSampleLibrary(count, now).flatMap(({ seed = 0 }) => shotOf(seed) ?? []);

test('a book of all sixty photos does not repeat itself', () => {
  const photos = createSampleLibrary(60, now);
  expect(photos).toHaveLength(60);
  expect(new Set(photos.map(({ seed }) => seed)).size).toBe(60);
  const shots = shotsOf(60);
  expect(shots.length).toBeGreaterThan(50);
  const timesOf = (view: number) => shots.filter((shot) => shot.view === view).length;
  const times = Array.from({ length: viewCount }, (_, index) => timesOf(index + 1));
  // Sixty photos are more than there are landscapes for some occasions, so a second take is
  // expected, but never a third.
  expect(Math.max(...times)).toBe(2);
  // Some are lost to photos that went wrong.
  expect(times.filter(Boolean).length).toBeGreaterThan(viewCount - 3);
});

test('every photo of a large library lies inside its landscape', () => {
  const shots = shotsOf(2000);
  const frames = shots.flatMap((shot) => [4 / 3, 3 / 4].map((ratio): Framing => frameShot(shot, ratio)));
  for (const { left, top, width, height } of frames) {
    expect(Math.min(left, top)).toBeGreaterThanOrEqual(0);
    // The margin is for rounding, as left and width are added as floating-point numbers.
    expect(Math.max(left + width, top + height)).toBeLessThanOrEqual(1.000001);
  }
  // Photos of one burst are nearly the same picture.
  expect(shots.some(({ step }) => step === 3)).toBe(true);
  // Two steps of one burst have the same view and take, so only the small shift to the side
  // remains between them.
  const [burst, next] = [0, 1].map((step) => frameShot({ view: 5, take: 2, step }, 4 / 3));
  expect(next?.left).toBeCloseTo((burst?.left ?? 0) + 0.01, 5);
});
