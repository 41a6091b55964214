import { useCallback, useEffect, useRef } from 'react';

interface Cancellable {
  cancel(): void;
}

interface Options {
  /** Lets the flow go on when the screen has gone. */
  disableUnmountAutoCleanup?: boolean;
}

/** Runs one store flow at a time and cancels it when the next one starts or the screen goes. */
export function useCancellableFlow({ disableUnmountAutoCleanup = false }: Options = {}) {
  const held = useRef<Cancellable | null>(null);
  const cancel = useCallback(() => {
    held.current?.cancel();
    held.current = null;
  }, []);
  /** The flow itself; once cancelled it fails with an error that `ErrorHandler.isCanceled` knows. */
  const execute = useCallback(
    <Flow extends Cancellable>(flow: Flow): Flow => {
      cancel();
      held.current = flow;
      return flow;
    },
    [cancel],
  );
  useEffect(() => (disableUnmountAutoCleanup ? undefined : cancel), [disableUnmountAutoCleanup, cancel]);
  return { execute, cancel };
}
