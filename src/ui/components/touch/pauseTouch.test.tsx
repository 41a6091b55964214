import { fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pauseTouch, pauseTouchLonger } from './pauseTouch';

beforeEach(() => vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const isHeld = () => screen.queryByTestId('touch-shield') !== null;

test('a button that orders is out of reach for as long as somebody hammers on it, but not for slower taps', () => {
  pauseTouchLonger();
  // Of the screen that slides in meanwhile.
  pauseTouch();
  vi.advanceTimersByTime(700);
  expect(isHeld()).toBe(true);
  for (let tap = 0; tap < 5; tap += 1) {
    fireEvent.pointerDown(screen.getByTestId('touch-shield'));
    vi.advanceTimersByTime(200);
  }
  expect(isHeld()).toBe(true);
  vi.advanceTimersByTime(200);
  expect(isHeld()).toBe(false);
});

test('the second click leaves the focus in the field that the first one has brought up', () => {
  pauseTouch();
  const isFocusMoved = fireEvent.mouseDown(screen.getByTestId('touch-shield'));
  expect(isFocusMoved).toBe(false);
});
