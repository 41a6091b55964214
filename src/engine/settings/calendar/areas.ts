import type { RectLike } from '@/engine/base/geometryTypes';

/** The middle part of an area that takes the given share of its width. */
export function narrow(area: RectLike, share: number): RectLike {
  return { ...area, x: area.x + (area.width * (1 - share)) / 2, width: area.width * share };
}

/** Where `count` equal steps begin, and where the last one ends. */
export function edges(start: number, step: number, count: number): number[] {
  return Array.from({ length: count + 1 }, (_, index) => start + index * step);
}
