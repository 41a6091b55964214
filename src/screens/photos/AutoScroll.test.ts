import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AutoScroll } from './AutoScroll';
import { calculateYPosition } from './calculateYPosition';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A grid 600 high over 5,000 of content that scrolls at once and tells so. */
function createScroll(offset: number) {
  const scroll = new AutoScroll();
  const steps: number[] = [];
  const grid = {
    scrollTo({ y }: { y: number }) {
      steps.push(y - scroll.offset);
      scroll.offset = y;
    },
  };
  Object.assign(scroll, { grid, offset, height: 600, contentHeight: 5000 });
  const updates: number[] = [];
  const follow = (y: number) => scroll.follow({ x: 0, y }, (event) => updates.push(event.y));
  return { scroll, steps, updates, follow };
}

test.each([
  ['in the middle', 300, 1000, 0],
  ['10 above the bottom', 590, 1000, 20],
  ['at the bottom edge', 600, 1000, 25],
  ['below the grid', 650, 1000, 50],
  ['at the top edge', 0, 1000, -25],
  ['at the top of a grid that stands at its start', 10, 0, 0],
  ['at the bottom of a grid that stands at its end', 590, 4400, 0],
])('a finger %s scrolls by the right steps', (_title, y, offset, step) => {
  const { steps, updates, follow, scroll } = createScroll(offset);
  follow(y);
  vi.advanceTimersByTime(10);
  scroll.stop();
  vi.advanceTimersByTime(100);
  expect(steps).toEqual(step === 0 ? [] : [step, step]);
  expect(updates).toEqual([y]);
});

test('a resting finger goes on scrolling and selecting, at most once in 50 ms, until the drag ends', () => {
  const { scroll, steps, updates, follow } = createScroll(1000);
  follow(600);
  follow(575);
  vi.advanceTimersByTime(200);
  expect(steps).toHaveLength(40);
  expect(steps[1]).toBe(12.5);
  expect(updates).toEqual([600, 600, 600, 600]);
  scroll.stop();
  vi.advanceTimersByTime(200);
  expect(steps).toHaveLength(40);
  expect(updates).toHaveLength(4);
});

test.each([
  [10, 0, 0],
  [222.5, 200, 0.5],
  [445, 400, 1],
])('a touch at %f of a track of 445 puts the thumb at %f', (y, yPosition, yPercentage) =>
  expect(calculateYPosition(y, 45, 445)).toEqual({ yPosition, yPercentage }),
);
