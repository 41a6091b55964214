import { useFocusEffect } from 'expo-router';
import { useCallback, useRef } from 'react';

interface AutoAdvance {
  advance: () => void;
  /** In milliseconds. */
  interval?: number;
  isPaused: boolean;
  /** What starts the time anew when it changes: the item that is shown, and the list that it is in. */
  index: number;
  data: unknown;
}

/** Moves a carousel on while its screen is in front. The answer stops it until the next item is shown. */
export function useAutoAdvance({ advance, interval = 5000, isPaused, index, data }: AutoAdvance): () => void {
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const stop = useCallback(() => clearInterval(timer.current), []);
  useFocusEffect(
    useCallback(() => {
      if (!isPaused) timer.current = setInterval(advance, interval);
      return stop;
      // oxlint-disable-next-line react/exhaustive-deps -- a new item or list starts the time anew
    }, [advance, interval, isPaused, index, data, stop]),
  );
  return stop;
}
