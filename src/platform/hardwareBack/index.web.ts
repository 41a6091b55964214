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
  layEntryBelow();
  return () => void blockers.delete(blocker);
};

interface EntryState {
  /** Of the router. */
  readonly id?: string;
  readonly isBelowApp?: boolean;
}

/**
 * The press that leaves the page's first entry also ends the app, and nobody could be told any more. So that entry gets
 * a copy below it. Where the browser doesn't tell of its entries, there is none.
 */
function layEntryBelow(): void {
  const { navigation } = globalThis;
  if (endReturn || !navigation?.currentEntry || navigation.entries()[navigation.currentEntry.index - 1]?.sameDocument)
    return;
  const state = history.state as EntryState | null;
  history.replaceState({ ...state, isBelowApp: true } satisfies EntryState, '');
  history.pushState(state, '');
}

/** From the entry below the app to the one before, which is another page, if there is any. */
function leaveApp(address: string): void {
  const { id } = history.state as EntryState;
  // Should nothing lie before, this is the first entry from now on.
  history.replaceState({ id } satisfies EntryState, '', address);
  history.back();
}

/** The last move: in steps of the history, and whence. Back is what a browser means that doesn't tell. */
let move = { steps: -1, from: '' };
/** Set while the browser is on its way back to the address that a press has left. */
let endReturn: (() => void) | undefined;

/**
 * What the router writes meanwhile, as a project has just opened, has to wait: it would cut off the entry that the
 * browser returns to.
 */
function startReturn({ onPress }: Blocker): void {
  const writes: (() => void)[] = [];
  const methods = ['pushState', 'replaceState'] as const;
  for (const method of methods) history[method] = (...entry) => void writes.push(() => history[method](...entry));
  endReturn = () => {
    // Those of the browser lie below.
    for (const method of methods) Reflect.deleteProperty(history, method);
    for (const write of writes) write();
    // Only now: it may lead to another screen at once.
    onPress();
  };
  history.go(-move.steps);
}

/**
 * A browser has already left the address when it tells of the press, so the way back is to return there. The router
 * must notice neither step. Browsers tell their listeners in the order in which they came: this has to run before the
 * router listens.
 */
export function watchBackButton(): void {
  globalThis.navigation?.addEventListener('currententrychange', ({ from }) => {
    const steps = (globalThis.navigation.currentEntry?.index ?? 0) - from.index || -1;
    move = { steps, from: from.url ?? '' };
  });
  window.addEventListener('popstate', (event) => {
    if (endReturn) {
      const end = endReturn;
      endReturn = undefined;
      event.stopImmediatePropagation();
      end();
      return;
    }
    const blocker = [...blockers].at(-1);
    const isBelowApp = (event.state as EntryState | null)?.isBelowApp;
    if (!blocker && isBelowApp) {
      event.stopImmediatePropagation();
      leaveApp(move.from);
    } else if (blocker && (isBelowApp || location.pathname !== blocker.getPath())) {
      event.stopImmediatePropagation();
      startReturn(blocker);
    } else if (blocker) {
      // The app itself closed a screen that lay above this one.
      layEntryBelow();
    }
  });
}
