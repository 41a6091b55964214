import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** In milliseconds: a touchpad goes on reporting a stroke for a while after the fingers have left it. */
const pause = 120;

/**
 * Takes one step with each stroke of a wheel to the side: a tilt, a turn with the Shift key, or two fingers on a
 * touchpad. A turn up or down is for the page.
 */
export function useSidewaysWheel(view: RefObject<View | null>, turn: (step: 1 | -1) => void): void {
  const latestTurn = useRef(turn);
  useEffect(() => {
    latestTurn.current = turn;
  });
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    let last = -pause;
    const listener = (event: WheelEvent) => {
      const { deltaX, deltaY, timeStamp } = event;
      if (Math.abs(deltaX) <= Math.abs(deltaY)) return;
      // Browsers take it for the way back to the page before.
      event.preventDefault();
      if (timeStamp - last >= pause) latestTurn.current(deltaX > 0 ? 1 : -1);
      last = timeStamp;
    };
    element.addEventListener('wheel', listener, { passive: false });
    return () => element.removeEventListener('wheel', listener);
  }, [view]);
}
