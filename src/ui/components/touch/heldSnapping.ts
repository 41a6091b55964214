interface Hold {
  /** What the element snaps by when nobody holds it. */
  readonly snapType: string;
}

const holds = new WeakMap<HTMLElement, Hold>();

/** For browsers, whose own snapping would fight each step of another movement. */
export function holdSnapping(element: HTMLElement): void {
  holds.set(element, { snapType: holds.get(element)?.snapType ?? element.style.scrollSnapType });
  element.style.scrollSnapType = 'none';
}

/** Glides sideways to a place, in points, and snaps again once it has come to rest there, unless it is held anew. */
export function restAt(element: HTMLElement, place: number): void {
  const hold = holds.get(element);
  const release = () => {
    if (!hold || holds.get(element) !== hold) return;
    holds.delete(element);
    element.style.scrollSnapType = hold.snapType;
  };
  const left = Math.min(Math.max(place, 0), element.scrollWidth - element.clientWidth);
  // The browser tells of no end when there was no way to go.
  if (Math.abs(left - element.scrollLeft) < 1) {
    release();
    return;
  }
  element.addEventListener('scrollend', release, { once: true });
  // The toolkit has put a `scrollTo` of its own on the element.
  element.scroll({ left, behavior: 'smooth' });
}
