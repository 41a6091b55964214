/**
 * How much a cell is in the middle of the list: 1 when it rests there, 0 from one cell's distance on. The offset is the
 * list's own, in which every cell rests at a multiple of the common length.
 */
export function getCellFocus(offset: number, index: number, length: number): number {
  'worklet';
  return Math.max(0, 1 - Math.abs(offset / length - index));
}

/** What stands beside the cell in focus fades within three quarters of a cell's distance. */
export function getExtraOpacity(focus: number): number {
  'worklet';
  return Math.max(0, 1 - (1 - focus) / 0.75);
}

/** What is scrolling past takes no touch. */
export function isExtraTouchable(focus: number): boolean {
  'worklet';
  return getExtraOpacity(focus) > 0.8;
}
