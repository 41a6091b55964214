import { keyValueStores } from '@/platform/keyValueStore';
import type { BackgroundTasks } from './types';

export type { BackgroundTasks, RegisteredTask } from './types';

const executors = new Map<string, () => Promise<void>>();
const timers = new Map<string, ReturnType<typeof setInterval>>();

/** Minutes by task name. */
const registrations = () => keyValueStores.open('background-tasks');

function start(taskName: string): void {
  const minutes = registrations().getNumber(taskName);
  if (minutes === undefined || timers.has(taskName)) return;
  timers.set(
    taskName,
    setInterval(() => void executors.get(taskName)?.(), minutes * 60_000),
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
  register(taskName, { minimumInterval }) {
    registrations().set(taskName, minimumInterval);
    start(taskName);
    return Promise.resolve();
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
