import { keyValueStores } from '@/platform/keyValueStore';
import type { BackgroundTasks } from './types';

export type { BackgroundTasks, RegisteredTask } from './types';

const executors = new Map<string, () => Promise<void>>();
const timers = new Map<string, ReturnType<typeof setInterval>>();

/** In minutes, as on phones. */
const shortestInterval = 15;
/** In milliseconds. A timer with more would start at once, again and again. */
const longestTimer = 2 ** 31 - 1;

/** Minutes by task name. */
const registrations = () => keyValueStores.open('background-tasks');

function start(taskName: string): void {
  const minutes = registrations().getNumber(taskName);
  if (minutes === undefined || timers.has(taskName)) return;
  timers.set(
    taskName,
    setInterval(() => void executors.get(taskName)?.(), Math.min(minutes * 60_000, longestTimer)),
  );
}

/** A browser runs nothing for a closed page; registered tasks run at their interval while it is open. */
export const backgroundTasks: BackgroundTasks = {
  define(taskName, executor) {
    executors.set(taskName, executor);
    start(taskName);
  },
  isDefined: (taskName) => executors.has(taskName),
  isRegistered: (taskName) => Promise.resolve(registrations().getNumber(taskName) !== undefined),
  async register(taskName, { minimumInterval }) {
    // Also what is no number.
    if (!(minimumInterval >= shortestInterval)) {
      throw new Error(`A background task can't run every ${minimumInterval} minutes.`);
    }
    registrations().set(taskName, minimumInterval);
    start(taskName);
  },
  unregister(taskName) {
    registrations().remove(taskName);
    clearInterval(timers.get(taskName));
    timers.delete(taskName);
    return Promise.resolve();
  },
  getRegistered() {
    const store = registrations();
    return Promise.resolve(
      store.getAllKeys().map((taskName) => ({ taskName, options: { minimumInterval: store.getNumber(taskName) } })),
    );
  },
};
