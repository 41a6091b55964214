import { Utilities } from '@/common/Utilities';
import { waitWithPatience } from '@/common/waitWithPatience';

/** How long a restart waits for it at most, in milliseconds. */
const longestDelay = 2000;

/** The work that has not ended. Each starts when it is called, unless it has by then. */
const unfinished = new Set<() => Promise<unknown>>();

/** Runs the work when the processor has nothing better to do. Some browsers can't tell; there it is soon. */
export function whenIdle(work: () => unknown): void {
  let result: Promise<unknown> | undefined;
  const run = () => (result ??= (async () => work())().finally(() => unfinished.delete(run)));
  unfinished.add(run);
  const start = () => void run();
  if ('requestIdleCallback' in globalThis) requestIdleCallback(start);
  else setTimeout(start, 200);
}

/** Before a restart, which would drop it. */
export async function finishIdleWork(): Promise<void> {
  const finish = async () => {
    // Some of it leaves more work for a quiet moment.
    while (unfinished.size) await Promise.allSettled(Array.from(unfinished, (run) => run()));
  };
  await waitWithPatience(finish(), Utilities.sleep(longestDelay));
}
