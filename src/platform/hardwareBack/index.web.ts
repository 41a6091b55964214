import type { BlockHardwareBack } from './types';

interface Blocker {
  readonly onPress: () => void;
}

/** The newest last: it stands in front. */
const blockers = new Set<Blocker>();

export const blockHardwareBack: BlockHardwareBack = (onPress) => {
  const blocker = { onPress };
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

/** As the browser has it; the app's is watched. */
const go = (steps: number): void => History.prototype.go.call(history, steps);

/** The last move: in steps of the history, and whence. Back is what a browser means that doesn't tell. */
let move = { steps: -1, from: '' };
/** When the router set out for another entry by itself, in milliseconds since the page was opened. */
const ownMoves: number[] = [];
/** In milliseconds. A move that leads nowhere is never told of. */
const longestMove = 5000;

/** Whether the move that has just ended began in the app. */
function endOwnMove(): boolean {
  const earliest = performance.now() - longestMove;
  for (let began = ownMoves.shift(); began !== undefined; began = ownMoves.shift()) if (began > earliest) return true;
  return false;
}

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
  go(-move.steps);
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
  history.go = (steps = 0) => {
    ownMoves.push(performance.now());
    go(steps);
  };
  window.addEventListener('popstate', (event) => {
    if (endReturn) {
      const end = endReturn;
      endReturn = undefined;
      event.stopImmediatePropagation();
      end();
      return;
    }
    const blocker = [...blockers].at(-1);
    if (endOwnMove()) {
      // It may have closed the screens above the page's first one.
      if (blocker) layEntryBelow();
    } else if (blocker) {
      event.stopImmediatePropagation();
      startReturn(blocker);
    } else if ((event.state as EntryState | null)?.isBelowApp) {
      event.stopImmediatePropagation();
      leaveApp(move.from);
    }
  });
}
