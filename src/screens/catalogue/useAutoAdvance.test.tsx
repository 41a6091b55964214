import { renderHook } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useAutoAdvance } from './useAutoAdvance';

// The screen is in front as long as the hook is mounted.
vi.mock('expo-router', () => ({ useFocusEffect: useEffect }));
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('the carousel moves on every 5 seconds, but not after a swipe, during a film or out of sight', () => {
  const advance = vi.fn<() => void>();
  const data = ['a', 'b'];
  const { rerender, result, unmount } = renderHook(useAutoAdvance, {
    initialProps: { advance, data, index: 0, isPaused: false },
  });
  const countAfter = (milliseconds: number) => {
    advance.mockClear();
    vi.advanceTimersByTime(milliseconds);
    return advance.mock.calls.length;
  };

  expect(countAfter(4999)).toBe(0);
  expect(countAfter(1)).toBe(1);
  result.current();
  expect(countAfter(20_000)).toBe(0);
  rerender({ advance, data, index: 1, isPaused: false });
  expect(countAfter(5000)).toBe(1);
  rerender({ advance, data, index: 0, isPaused: true });
  expect(countAfter(20_000)).toBe(0);
  rerender({ advance, data, index: 1, isPaused: false });
  unmount();
  expect(countAfter(20_000)).toBe(0);
});
