/*
 * Drives the counter with fake time through a small stateful parent that logs each number it is
 * asked to set. The tests cover the rhythm of a held button, the three ways a repeat ends
 * (lifting, reaching one, unmounting), a text as the count, and where the keyboard focus goes.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Counter } from './Counter';

// Must come before the render, so that the timers for the long press and the repeats are fake
// ones.
beforeEach(() => vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const labels = { plusAccessibilityLabel: 'more', minusAccessibilityLabel: 'fewer' };
const button = (name: 'more' | 'fewer') => screen.getByRole('button', { name });
/**
 * Wrapped in `act`, so that what the timers set is drawn before the next line looks.
 */
const wait = (milliseconds: number): void => act(() => void vi.advanceTimersByTime(milliseconds));
/**
 * Only the mouse goes down, so the button stays held until a test sends the mouse up.
 */
const press = (name: 'more' | 'fewer') => fireEvent.mouseDown(button(name), { button: 0, buttons: 1 });

/** Counts like a screen does: each press sets the number that follows the one shown. */
function Prints({ start, log }: { start: number; log: number[] }) {
  const [count, setCount] = useState(start);
  // Works from the `count` of the latest drawing. A repeat that kept calling an old action would
  // log the same number again and again.
  const set = (next: number) => {
    log.push(next);
    setCount(next);
  };
  return (
    <Counter
      count={count}
      enableRecursiveTouch
      onPlusPress={() => set(count + 1)}
      onMinusPress={() => set(count - 1)}
      {...labels}
    />
  );
}

/** Until the press counts as a long one. */
const longPress = 500;

test('a held button repeats its current action faster and faster until the finger lifts', () => {
  const log: number[] = [];
  render(<Prints start={1} log={log} />);

  press('more');
  wait(longPress);
  expect(log).toEqual([2]);
  // The first step comes with the long press itself. The next follows after 500 * 0.8 = 400 ms, so
  // nothing happens at 399; then the waits are 320 and 256.
  wait(399);
  expect(log).toEqual([2]);
  wait(1);
  expect(log).toEqual([2, 3]);
  wait(320);
  // Apart from the wait before: within a single one the number would not be redrawn between the
  // two steps, and 4 would be logged twice.
  wait(256);
  expect(log).toEqual([2, 3, 4, 5]);

  fireEvent.mouseUp(button('more'), { button: 0 });
  wait(5000);
  expect(log).toEqual([2, 3, 4, 5]);
});

// From 3 the steps at 500 and 900 ms give 2 and 1. Then the button is disabled, which must end the
// repeat without any mouse up.
test('a held minus stops at one, although the finger never lifts from the disabled button', () => {
  const log: number[] = [];
  render(<Prints start={3} log={log} />);
  press('fewer');
  // In small steps, since the button is only disabled once the new number is drawn.
  for (let step = 0; step < 500; step++) wait(10);
  expect(log).toEqual([2, 1]);
});

test('a counter that goes while its button is held stops counting', () => {
  const log: number[] = [];
  const { unmount } = render(<Prints start={1} log={log} />);
  press('more');
  wait(longPress);
  // A timer is pending here, due 400 ms after the first step; the log stays at one entry only if
  // leaving clears it.
  unmount();
  wait(5000);
  expect(log).toEqual([2]);
});

test('a text in place of the number leaves the minus button enabled', () => {
  const onMinusPress = vi.fn();
  render(<Counter count="mixed" onMinusPress={onMinusPress} {...labels} />);
  fireEvent.click(button('fewer'));
  expect(onMinusPress).toHaveBeenCalledOnce();
});

test('whoever comes down to one by keyboard goes on at the plus button', () => {
  render(<Prints start={3} log={[]} />);
  // Focused by hand, because a click sent by `fireEvent` doesn't move the focus.
  button('fewer').focus();
  fireEvent.click(button('fewer'));
  // At 2 the minus button is still enabled and keeps the focus; only the step to 1 hands it on.
  expect(document.activeElement).toBe(button('fewer'));
  fireEvent.click(button('fewer'));
  expect(document.activeElement).toBe(button('more'));
});
