import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { NavigationPromises } from '.';

const router = vi.hoisted(() => ({ navigate: vi.fn() }));
vi.mock('@/platform/router', () => ({ router }));

beforeEach(() => vi.clearAllMocks());
afterEach(() => NavigationPromises.navigationPromises.clear());

test('a flow opens a screen and goes on with the answer that another screen gives', async () => {
  const answer = NavigationPromises.navigateWithPromise('login', '/');
  expect(router.navigate).toHaveBeenCalledWith('/', undefined);

  NavigationPromises.resolveNavigationPromise('login', true);
  NavigationPromises.resolveNavigationPromise('login', false);
  expect(await answer).toBe(true);
  expect(await NavigationPromises.waitForNavigationPromiseIfExists('login')).toBeUndefined();
});

test('who already waits under a key gets the answer to the second question', async () => {
  const first = NavigationPromises.createNavigationPromise('confirmEditorUnmount');
  const second = NavigationPromises.createNavigationPromise('confirmEditorUnmount');
  NavigationPromises.resolveNavigationPromise('confirmEditorUnmount', false);
  expect(await Promise.all([first, second])).toEqual([false, false]);
});
