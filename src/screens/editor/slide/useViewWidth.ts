import { type RefObject, useCallback, useLayoutEffect, useState } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

export interface MeasuredWidth {
  /** In points. Undefined before the first measurement, 0 while the view has no size. */
  readonly width: number | undefined;
  /** For the measured view. Phones call it; browsers watch the view themselves. */
  readonly onLayout?: (event: LayoutChangeEvent) => void;
}

/**
 * The width of a view, known before it is first seen. A view that is hidden later keeps the width it had. `kind` is the
 * same for views that are probably as wide as each other.
 */
export function useViewWidth(view: RefObject<View | null>, _kind: string): MeasuredWidth {
  const [width, setWidth] = useState<number>();
  const update = useCallback((next: number) => setWidth((last) => next || last || 0), []);
  useLayoutEffect(() => view.current?.measure((_x, _y, next) => update(next)), [view, update]);
  const onLayout = useCallback(({ nativeEvent }: LayoutChangeEvent) => update(nativeEvent.layout.width), [update]);
  return { width, onLayout };
}
