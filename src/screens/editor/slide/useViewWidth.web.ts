import { type RefObject, useLayoutEffect, useState } from 'react';
import type { View } from 'react-native';
import type { MeasuredWidth } from './useViewWidth';

/** With its fractions, which the toolkit's own measurements round away. A scaled view has the width it was laid out with. */
const readWidth = (element: Element): number => Number.parseFloat(getComputedStyle(element).width) || 0;

/** Of the views that were measured last, by what they have in common. */
const lastWidths = new Map<string, number>();

/**
 * The views of a list are all as wide as the one before. So what is inside is drawn for that width at once and the
 * browser lays it out a single time; where the guess is wrong, it is drawn anew before anybody sees it.
 */
export function useViewWidth(view: RefObject<View | null>, kind: string): MeasuredWidth {
  const [width, setWidth] = useState(() => lastWidths.get(kind));
  useLayoutEffect(() => {
    const element = view.current as unknown as Element;
    const update = () => {
      const next = readWidth(element);
      if (next) lastWidths.set(kind, next);
      // A screen that another one covers takes no room, and comes back as it was.
      setWidth((last) => next || last || 0);
    };
    update();
    const observer = new ResizeObserver(update);
    observer.observe(element);
    return () => observer.disconnect();
  }, [view, kind]);
  return { width };
}
