import { useEffect } from 'react';
import { cancelPress } from './cancelPress';
import { holdSnapping, restAt } from './heldSnapping';
import { snapWheel } from './snapWheel';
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
    const press = (event: PointerEvent) => startMove(element, event, snapToInterval);
    element.addEventListener('pointerdown', press);
    const endWheel = snapToInterval ? snapWheel(element, 'x', snapToInterval) : undefined;
    return () => {
      element.removeEventListener('pointerdown', press);
      endWheel?.();
    };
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
      holdSnapping(element);
      element.style.userSelect = 'none';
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
    restAt(element, left);
  };
  const lasting = new AbortController();
  const { signal } = lasting;
  window.addEventListener('pointermove', move, { signal });
  window.addEventListener('pointerup', release, { signal });
  window.addEventListener('pointercancel', release, { signal });
}
