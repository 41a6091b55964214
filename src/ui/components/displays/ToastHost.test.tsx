/*
 * Checks how messages raised through `toast.show` come, are renewed and go. The clock is faked, so
 * every test moves the time itself, within `act`, so that what a timer changes is drawn before the
 * next look.
 */
import { act, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { toast } from '@/platform/toast';
import { renderInApp } from '../../../../tests/renderInApp';
import { ToastHost } from './ToastHost';

beforeEach(() => vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/**
 * In the order of the page, so the newest comes first. With none left it gives an empty list
 * instead of throwing.
 */
const shown = () => screen.queryAllByRole('alert', { hidden: true }).map((alert) => alert.textContent);

test('every message is seen, also those raised before the host was there; each goes after its own time', () => {
  toast.show({ type: 'warning', text1: 'early' });
  renderInApp(<ToastHost />);
  act(() => toast.show({ type: 'error', text1: 'late', visibilityTime: 9000 }));
  act(() => toast.show({ type: 'info', text1: 'stays', autoHide: false }));
  expect(shown()).toEqual(['stays', 'late', 'early']);
  // Looked up while it is still an alert: the role found here is the one that is gone later.
  const early = screen.getByText('early').closest('[role="alert"]');

  // Past the default 4000 of "early", but short of the 9000 that "late" asks for.
  act(() => void vi.advanceTimersByTime(5000));
  expect(shown()).toEqual(['stays', 'late']);
  // Drawn once more on its way out, it would be said again.
  expect(early?.hasAttribute('role')).toBe(false);
  // Now 65 seconds in all. "stays" has no timer that could end it.
  act(() => void vi.advanceTimersByTime(60_000));
  expect(shown()).toEqual(['stays']);
});

test('the same words again stay in place and begin their time anew', () => {
  renderInApp(<ToastHost />);
  act(() => toast.show({ type: 'error', text1: 'again' }));
  const [first] = screen.getAllByRole('alert', { hidden: true });
  act(() => void vi.advanceTimersByTime(3000));
  act(() => toast.show({ type: 'error', text1: 'again' }));
  // 6000 after the first call but only 3000 after the second: had the first timer gone on, the
  // message would be gone by now.
  act(() => void vi.advanceTimersByTime(3000));
  expect(screen.getAllByRole('alert', { hidden: true })).toEqual([first]);
  act(() => void vi.advanceTimersByTime(1000));
  expect(shown()).toEqual([]);
});

test('a message goes as soon as the trouble that it speaks of is over, and no other with it', () => {
  renderInApp(<ToastHost />);
  act(() => toast.show({ type: 'warning', text1: 'wrong password', trouble: 'sign-in' }));
  act(() => toast.show({ type: 'warning', text1: 'wrong postcode', trouble: 'delivery' }));
  act(() => toast.settle('sign-in'));
  expect(shown()).toEqual(['wrong postcode']);
});
