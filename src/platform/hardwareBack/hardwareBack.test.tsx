import { expect, test, vi } from 'vitest';
import { blockHardwareBack, watchBackButton } from './index.web';

test('a press is told once the browser is back at the address that it left, and the router hears of neither step', () => {
  const go = vi.spyOn(History.prototype, 'go').mockReturnValue();
  const [onPress, router] = [vi.fn(), vi.fn()];
  watchBackButton();
  window.addEventListener('popstate', router);
  const unblock = blockHardwareBack(onPress);

  // The app itself closes a screen above.
  history.go(-1);
  window.dispatchEvent(new Event('popstate'));
  expect(router).toHaveBeenCalledOnce();
  expect(go).toHaveBeenCalledExactlyOnceWith(-1);

  window.dispatchEvent(new Event('popstate'));
  expect(go).toHaveBeenCalledWith(1);
  expect(onPress).not.toHaveBeenCalled();
  // The router opens another screen just then.
  history.pushState(null, '', '/next');
  expect(location.pathname).toBe('/');
  window.dispatchEvent(new Event('popstate'));
  expect(location.pathname).toBe('/next');
  expect(onPress).toHaveBeenCalledOnce();
  expect(router).toHaveBeenCalledOnce();

  unblock();
  window.dispatchEvent(new Event('popstate'));
  expect(onPress).toHaveBeenCalledOnce();
  expect(router).toHaveBeenCalledTimes(2);
});
