import { type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import type { WheelTurn } from './useWheel';

export type { WheelTurn } from './useWheel';

/** Pixels of the wheel for an enlargement by e. Two fingers on a touchpad report far fewer, with the Ctrl key. */
const reach = { wheel: 500, touchpad: 100 };
/** What browsers that count in lines mean by one. */
const lineHeight = 16;

/** A mouse wheel, or the pinch of a touchpad. */
export function useWheel(view: RefObject<View | null>, onTurn: (turn: WheelTurn) => void): void {
  const latest = useRef(onTurn);
  useEffect(() => {
    latest.current = onTurn;
  });
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    const listener = (event: WheelEvent) => {
      // Otherwise the browser enlarges its whole page.
      event.preventDefault();
      const distance = event.deltaY * (event.deltaMode === WheelEvent.DOM_DELTA_LINE ? lineHeight : 1);
      if (!distance) return;
      const factor = Math.exp(-distance / (event.ctrlKey ? reach.touchpad : reach.wheel));
      latest.current({ absoluteX: event.clientX, absoluteY: event.clientY, factor });
    };
    element.addEventListener('wheel', listener, { passive: false });
    return () => element.removeEventListener('wheel', listener);
  }, [view]);
}
