import type { BlockHardwareBack } from './types';

interface Blocker {
  readonly getPath: () => string;
  readonly onPress: () => void;
}

/** The newest last: it stands in front. */
const blockers = new Set<Blocker>();

export const blockHardwareBack: BlockHardwareBack = (getPath, onPress) => {
  const blocker = { getPath, onPress };
  blockers.add(blocker);
  return () => void blockers.delete(blocker);
};

/** How far the last move went, in steps of the history. Back is what a browser means that doesn't tell. */
let move = -1;
/** Whom to tell once the browser stands at its address again. */
let returning: Blocker | undefined;

/**
 * A browser has already left the address when it tells of the press, so the way back is to return there. The router
 * must notice neither step. Browsers tell their listeners in the order in which they came: this has to run before the
 * router listens.
 */
export function watchBackButton(): void {
  globalThis.navigation?.addEventListener('currententrychange', ({ from }) => {
    move = (globalThis.navigation.currentEntry?.index ?? 0) - from.index || -1;
  });
  window.addEventListener('popstate', (event) => {
    if (returning) {
      const { onPress } = returning;
      returning = undefined;
      event.stopImmediatePropagation();
      // Only now: it may lead to another screen at once.
      onPress();
      return;
    }
    const blocker = [...blockers].at(-1);
    // Otherwise the app itself closed a screen that lay above this one.
    if (!blocker || location.pathname === blocker.getPath()) return;
    returning = blocker;
    event.stopImmediatePropagation();
    history.go(-move);
  });
}
