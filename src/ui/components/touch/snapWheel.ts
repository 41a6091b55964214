/** From that on, in points, a first movement is the notch of a mouse. Touchpads begin gently and need no help. */
const notch = 50;
/** In milliseconds: movements that follow each other faster belong together. */
const pause = 300;

/**
 * For a content that rests at multiples of an interval: each notch of the wheel leads to the next place. By itself the
 * browser takes back what doesn't reach half the way. Returns how to end it.
 */
export function snapWheel(element: HTMLElement, axis: 'x' | 'y', interval: number): () => void {
  let stroke = { time: -pause, isNotched: false, place: 0 };
  const listener = (event: WheelEvent) => {
    const delta = axis === 'y' ? event.deltaY : event.deltaX || (event.shiftKey ? event.deltaY : 0);
    if (!delta) return;
    if (event.timeStamp - stroke.time > pause) {
      const offset = axis === 'y' ? element.scrollTop : element.scrollLeft;
      const isNotched = event.deltaMode !== WheelEvent.DOM_DELTA_PIXEL || Math.abs(delta) >= notch;
      stroke = { time: 0, isNotched, place: Math.round(offset / interval) };
    }
    stroke.time = event.timeStamp;
    if (!stroke.isNotched) return;

    event.preventDefault();
    const length =
      axis === 'y' ? element.scrollHeight - element.clientHeight : element.scrollWidth - element.clientWidth;
    const steps = Math.max(Math.round(Math.abs(delta) / interval), 1);
    stroke.place = Math.min(Math.max(stroke.place + Math.sign(delta) * steps, 0), Math.round(length / interval));
    element.scroll({ [axis === 'y' ? 'top' : 'left']: stroke.place * interval, behavior: 'smooth' });
  };
  element.addEventListener('wheel', listener, { passive: false });
  return () => element.removeEventListener('wheel', listener);
}
