import { useEffect } from 'react';
import { cancelPress } from './cancelPress';
import type { useMouseScroll as useMouseScrollOnPhones } from './useMouseScroll';

/** Points that a mouse may move while it only clicks. */
const restingDistance = 6;
/** For how long a moving content would coast on, in milliseconds. */
const coasting = 150;

/** A mouse has no way to scroll sideways: it takes hold of the content and moves it, as a finger does. */
export const useMouseScroll: typeof useMouseScrollOnPhones = (scroller, { snapToInterval } = {}) => {
  useEffect(() => {
    const element = scroller.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return undefined;
    const watching = new AbortController();
    element.addEventListener('pointerdown', (press) => startMove(element, press, snapToInterval), {
      signal: watching.signal,
    });
    return () => watching.abort();
  }, [scroller, snapToInterval]);
};

function startMove(element: HTMLElement, press: PointerEvent, snapToInterval: number | undefined): void {
  if (press.pointerType !== 'mouse' || press.button !== 0) return;
  const start = element.scrollLeft;
  let isMoving = false;
  let last = press;
  let speed = 0;

  const move = (event: PointerEvent) => {
    if (!isMoving && Math.abs(event.clientX - press.clientX) <= restingDistance) return;
    if (!isMoving) {
      isMoving = true;
      cancelPress();
      // The browser's own snapping would fight each step.
      Object.assign(element.style, { scrollSnapType: 'none', userSelect: 'none' });
    }
    speed = (last.clientX - event.clientX) / Math.max(event.timeStamp - last.timeStamp, 1);
    last = event;
    element.scrollLeft = start + press.clientX - event.clientX;
  };
  const release = (event: Event) => {
    lasting.abort();
    if (!isMoving) return;
    const isResting = event.timeStamp - last.timeStamp > coasting;
    const aim = element.scrollLeft + (isResting ? 0 : speed * coasting);
    const left = snapToInterval ? Math.round(aim / snapToInterval) * snapToInterval : aim;
    element.style.userSelect = '';
    element.addEventListener('scrollend', () => (element.style.scrollSnapType = ''), { once: true });
    // The toolkit has put a `scrollTo` of its own on the element.
    element.scroll({ left, behavior: 'smooth' });
  };
  const lasting = new AbortController();
  const { signal } = lasting;
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', release, { signal });
  window.addEventListener('pointercancel', release, { signal });
}
