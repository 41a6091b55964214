/** In items a second: a finger that leaves faster turns the page, however short its way was. */
const flick = 0.5;

/**
 * Where a carousel comes to rest after a swipe: never further than one page from where the swipe began. A finger that
 * stands still before it lifts leaves it at the nearest page. All values count in items, forwards.
 */
export function findRestingPage(progress: number, start: number, velocity: number): number {
  'worklet';
  let page = Math.round(progress);
  if (velocity > flick) page = Math.floor(progress) + 1;
  if (velocity < -flick) page = Math.ceil(progress) - 1;
  const home = Math.round(start);
  return Math.min(Math.max(page, home - 1), home + 1);
}

/** The shorter way to an item of a loop, in items: of five, the last one stands one before the first. */
export function wrapAround(distance: number, count: number): number {
  'worklet';
  return distance - count * Math.round(distance / count);
}
