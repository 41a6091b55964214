import { useMemo, useRef } from 'react';
import type { CarouselProps } from 'react-native-reanimated-carousel';

export type CarouselMovement = Pick<CarouselProps<unknown>, 'onScrollStart' | 'onSnapToItem'>;

/** A browser also reports a press when a finger lifts after a swipe; `unlessMoving` leaves those out. */
export function useCarouselPress() {
  const isMoving = useRef(false);
  return useMemo(
    () => ({
      onScrollStart: () => void (isMoving.current = true),
      onSnapToItem: () => void (isMoving.current = false),
      unlessMoving: (action: () => void) => {
        if (!isMoving.current) action();
      },
    }),
    [],
  );
}
