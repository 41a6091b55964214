import type { BlockHardwareBack } from './types';

/**
 * A browser has already left the address when it tells of the press, so the way back is to go forward again. The
 * router must notice neither step: this listener comes before its own and keeps both events from it.
 */
export const blockHardwareBack: BlockHardwareBack = (getPath, onPress) => {
  let isReturning = false;
  const listener = (event: PopStateEvent) => {
    // The app itself closed a screen that lay above this one.
    if (!isReturning && location.pathname === getPath()) return;
    event.stopImmediatePropagation();
    if (isReturning) {
      isReturning = false;
      return;
    }
    isReturning = true;
    history.forward();
    onPress();
  };
  window.addEventListener('popstate', listener, { capture: true });
  return () => window.removeEventListener('popstate', listener, { capture: true });
};
