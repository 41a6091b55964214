import { useCallback, useLayoutEffect, useRef } from 'react';

/** In milliseconds; each wait is 0.8 of the one before. */
const firstDelay = 500;

/**
 * Repeats an action faster and faster until `stop`, until `enabled` turns false or the component goes.
 * A finger that lifts from a disabled or removed button is never reported, so waiting for it alone won't do.
 */
export function useHeldRepeat(action: (() => void) | undefined, enabled: boolean) {
  const latest = useRef(action);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    latest.current = action;
  });

  const stop = useCallback(() => clearTimeout(timer.current), []);
  const start = useCallback(() => {
    const repeat = (delay: number) => {
      clearTimeout(timer.current);
      const next = delay * 0.8;
      // Scheduled first: an action that disables the button at once must find a timer to clear.
      timer.current = setTimeout(() => repeat(next), next);
      latest.current?.();
    };
    repeat(firstDelay);
  }, []);
  useLayoutEffect(() => stop, [stop, enabled]);

  return { start, stop };
}
