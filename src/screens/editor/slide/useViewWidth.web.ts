import { type RefObject, useLayoutEffect, useState } from 'react';
import type { View } from 'react-native';
import type { MeasuredWidth } from './useViewWidth';

/** With its fractions, which the toolkit's own measurements round away. A scaled view has the width it was laid out with. */
const readWidth = (element: Element): number => Number.parseFloat(getComputedStyle(element).width) || 0;

export function useViewWidth(view: RefObject<View | null>): MeasuredWidth {
  const [width, setWidth] = useState<number>();
  useLayoutEffect(() => {
    const element = view.current as unknown as Element;
    // A screen that another one covers takes no room, and comes back as it was.
    const update = () => setWidth((last) => readWidth(element) || last || 0);
    update();
    const observer = new ResizeObserver(update);
    observer.observe(element);
    return () => observer.disconnect();
  }, [view]);
  return { width };
}
