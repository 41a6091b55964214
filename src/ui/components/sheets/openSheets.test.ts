/*
 * Mock dismissers show that taking the place calls those still entered, but not one that has left.
 */
import { expect, test, vi } from 'vitest';
import { openSheets } from './openSheets';

test('a sheet closes those before it, or comes up over them', () => {
  const [first, second, third] = [vi.fn<() => void>(), vi.fn<() => void>(), vi.fn<() => void>()];
  openSheets.enter(first, true);
  openSheets.enter(second, false);
  expect(first).not.toHaveBeenCalled();

  openSheets.leave(second);
  openSheets.enter(third, true);
  // Entering twice must not make a sheet dismiss itself.
  openSheets.enter(third, true);
  expect([first, second, third].map(({ mock }) => mock.calls.length > 0)).toEqual([true, false, false]);
});
