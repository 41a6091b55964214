import { type MouseEvent, type PointerEvent, useRef } from 'react';

/** Points that a resting finger may move. */
const restingDistance = 10;

export interface BareTouches {
  onPress: () => void;
  onLongPress?: () => void;
  /** In milliseconds. */
  longPressTime?: number;
}

/**
 * For bare elements of the browser where the app's own would take too long: tells a tap from a long press and from the
 * start of a drag.
 */
export function useBareTouches({ onPress, onLongPress, longPressTime = 500 }: BareTouches) {
  const touch = useRef<{ x: number; y: number; timer: ReturnType<typeof setTimeout>; isOver: boolean }>(undefined);
  const end = () => clearTimeout(touch.current?.timer);
  return {
    onPointerDown({ clientX: x, clientY: y }: PointerEvent) {
      end();
      const timer = setTimeout(() => {
        if (!onLongPress) return;
        if (touch.current) touch.current.isOver = true;
        dropNextClick();
        onLongPress();
      }, longPressTime);
      touch.current = { x, y, timer, isOver: false };
    },
    onPointerMove({ clientX, clientY }: PointerEvent) {
      const { current } = touch;
      if (!current || Math.hypot(clientX - current.x, clientY - current.y) <= restingDistance) return;
      current.isOver = true;
      end();
    },
    onPointerUp: end,
    onPointerCancel: end,
    onClick(event: MouseEvent) {
      // Whatever lies around it takes the clicks that nothing else wanted.
      event.stopPropagation();
      if (!touch.current?.isOver) onPress();
    },
    /** The right mouse button and the menu key stand in for the held finger. */
    onContextMenu(event: MouseEvent) {
      event.preventDefault();
      if ((event.nativeEvent as globalThis.PointerEvent).pointerType === 'touch') return;
      end();
      onLongPress?.();
    },
    onKeyDown(event: { key: string; preventDefault(): void; stopPropagation(): void }) {
      if (event.key !== 'Enter' && event.key !== ' ') return;
      event.preventDefault();
      // Otherwise the card around it opens as well.
      event.stopPropagation();
      onPress();
    },
  };
}

/** The finger still rests on the photo; lifted, it would press what has opened below it. */
function dropNextClick(): void {
  const drop = (event: Event) => event.stopPropagation();
  window.addEventListener('click', drop, { capture: true, once: true });
  const isLifted = () => setTimeout(() => window.removeEventListener('click', drop, { capture: true }), 50);
  window.addEventListener('pointerup', isLifted, { capture: true, once: true });
  // Comes instead once the finger scrolls the page.
  window.addEventListener('pointercancel', isLifted, { capture: true, once: true });
}
