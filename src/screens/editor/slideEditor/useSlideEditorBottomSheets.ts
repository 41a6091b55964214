import { useCallback, useRef } from 'react';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

/** In points. */
const lift = 200;
const compactLift = 100;

/** Of everything that moves in the slide editor. */
export const movement = { duration: 300, easing: Easing.bezier(0.25, 0.1, 0.25, 1) };

/** Makes room for the sheets of a slide editor: the slide stays in sight above them. */
export function useSlideEditorBottomSheets(isCompact = false) {
  const bottomSheetHeight = useSharedValue(0);
  const openSheets = useRef(0);
  const height = isCompact ? compactLift : lift;
  /** For each of the sheets. */
  const onBottomSheetChange = useCallback(
    (index: number) => {
      openSheets.current = Math.max(openSheets.current + (index >= 0 ? 1 : -1), 0);
      bottomSheetHeight.set(withTiming(openSheets.current > 0 ? height : 0, movement));
    },
    [bottomSheetHeight, height],
  );
  const animatedTop = useAnimatedStyle(() => ({ top: 8 - bottomSheetHeight.get() }));
  const animatedPaddingBottom = useAnimatedStyle(() => ({ paddingBottom: bottomSheetHeight.get() }));
  return { onBottomSheetChange, animatedTop, animatedPaddingBottom };
}
