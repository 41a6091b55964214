import { useCallback, useState } from 'react';
import type { Insets, LayoutChangeEvent, PressableProps } from 'react-native';
import { fingertip } from './fingertip';

/** Widens the touch area of what turns out smaller than a fingertip. */
export function useFingertipSlop(): Pick<PressableProps, 'hitSlop' | 'onLayout'> {
  const [hitSlop, setHitSlop] = useState<Insets>();
  const onLayout = useCallback(({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const x = Math.max(0, (fingertip - layout.width) / 2);
    const y = Math.max(0, (fingertip - layout.height) / 2);
    if (x || y) setHitSlop({ left: x, right: x, top: y, bottom: y });
  }, []);
  return { hitSlop, onLayout };
}
