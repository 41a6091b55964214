import { performance } from 'node:perf_hooks';
import vm from 'node:vm';

export type Callback = (...args: never[]) => unknown;

/** A function as the compiler marks it for the second engine. */
export interface Worklet {
  readonly __workletHash: number;
  readonly __closure: Readonly<Record<string, unknown>>;
  readonly __initData?: { readonly location: string; readonly code: string };
}

/** What the app finds in its engine, and what its bundle puts there for the phone. */
export interface PhoneGlobal {
  [name: string]: unknown;
  Uint8Array: typeof Uint8Array;
  worklets: Worklet[];
  /** Runs a module of the bundle, once, and gives its exports. */
  __r(id: number): unknown;
  RN$AppRegistry: { runApplication(name: string, parameters: object): void };
}

/** Tells of a fault. */
export type Report = (
  kind: 'exception' | 'error box' | 'native function' | 'view property' | 'closure',
  error: unknown,
) => void;

/** Node.js has them, and the phones' engine hasn't. */
const missingOnPhones = {
  globalThis: ['WebAssembly', 'SharedArrayBuffer', 'Atomics', 'console'],
  Intl: ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'DisplayNames', 'Locale', 'Segmenter', 'supportedValuesOf'],
};

/** A JavaScript engine with what phones have in theirs, and nothing else of Node.js. */
export function createEngine(report: Report) {
  const context = vm.createContext({});
  const global = vm.runInContext('globalThis', context) as PhoneGlobal;
  for (const [owner, names] of Object.entries(missingOnPhones)) {
    for (const name of names) delete (global[owner] as Record<string, unknown>)[name];
  }

  let isClosed = false;
  /** For every function of the app that the phone calls. */
  const guard =
    <Args extends unknown[]>(callback: (...args: Args) => unknown) =>
    (...args: Args): void => {
      if (isClosed) return;
      try {
        callback(...args);
      } catch (error) {
        report('exception', error);
      }
    };

  const timers = new Map<number, NodeJS.Timeout>();
  const addTimer = (start: typeof setTimeout | typeof setInterval, callback: () => unknown, time?: number) => {
    const timer = start(guard(callback), time);
    const id = Number(timer);
    timers.set(id, timer);
    return id;
  };
  const clearTimer = (id: number) => {
    clearTimeout(timers.get(id));
    timers.delete(id);
  };

  Object.assign(global, {
    setTimeout: (callback: Callback, time: number, ...args: never[]) =>
      addTimer(setTimeout, () => callback(...args), time),
    setInterval: (callback: Callback, time: number, ...args: never[]) =>
      addTimer(setInterval, () => callback(...args), time),
    clearTimeout: clearTimer,
    clearInterval: clearTimer,
    requestAnimationFrame: (callback: (time: number) => void) =>
      addTimer(setTimeout, () => callback(performance.now()), 16),
    cancelAnimationFrame: clearTimer,
    TextEncoder: class {
      encode(text = '') {
        return new global.Uint8Array(Buffer.from(String(text)));
      }
    },
    atob,
    btoa,
    nativePerformanceNow: () => performance.now(),
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker() {},
      getRuntimeProperties: () => ({}),
      hasToStringTag: () => true,
      useEngineQueue: () => true,
    },
  });
  return {
    global,
    guard,
    run: (code: string, filename?: string) => vm.runInContext(code, context, { filename }),
    close: () => {
      isClosed = true;
      for (const timer of timers.values()) clearTimeout(timer);
    },
  };
}
