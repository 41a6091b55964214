import type { RefObject } from 'react';

export interface Scroller {
  getScrollableNode(): unknown;
}

interface MouseScrollOptions {
  /** In points: where the content comes to rest, as for fingers. */
  snapToInterval?: number;
}

/** Fingers scroll by themselves. */
export const useMouseScroll = (_scroller: RefObject<Scroller | null>, _options?: MouseScrollOptions): void => undefined;
