import { holdSnapping, restAt, type ScrollAxis } from './heldSnapping';

/** In milliseconds: a touchpad goes on reporting a stroke for a while after the fingers have left it. */
const pause = 120;
/** Part of the way to the next place that may be the wheel's own inaccuracy. */
const slack = 0.05;

/**
 * For a content that rests at multiples of an interval: each stroke of the wheel leads to the next place at least. By
 * itself the browser takes a notch back that doesn't reach half the way. Returns how to end it.
 */
export function snapWheel(element: HTMLElement, axis: ScrollAxis, interval: number): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listener = ({ deltaX, deltaY, shiftKey }: WheelEvent) => {
    const delta = axis === 'y' ? deltaY : deltaX || (shiftKey ? deltaY : 0);
    if (!delta) return;
    holdSnapping(element);
    clearTimeout(timer);
    timer = setTimeout(() => {
      const place = (axis === 'y' ? element.scrollTop : element.scrollLeft) / interval;
      const next = delta > 0 ? Math.ceil(place - slack) : Math.floor(place + slack);
      restAt(element, axis, next * interval);
    }, pause);
  };
  element.addEventListener('wheel', listener, { passive: true });
  return () => {
    clearTimeout(timer);
    element.removeEventListener('wheel', listener);
  };
}
