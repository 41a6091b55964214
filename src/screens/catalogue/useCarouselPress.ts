import { useMemo, useRef } from 'react';

/**
 * Presses of what lies in a carousel or around it. A browser reports one also when a finger lifts after a swipe;
 * those are left out.
 */
export function useCarouselPress() {
  const isSwipe = useRef(false);
  return useMemo(
    () => ({
      onScrollStart: () => void (isSwipe.current = true),
      getPressProps: (press: () => void) => ({
        onPressIn: () => void (isSwipe.current = false),
        onPress: () => {
          if (!isSwipe.current) press();
        },
      }),
    }),
    [],
  );
}
