import {
  useBottomSheetInternal,
  useGestureEventsHandlersDefault,
  type GestureEventHandlerCallbackType,
} from '@gorhom/bottom-sheet';
import { useCallback } from 'react';

/**
 * A sheet dragged to the very bottom already stands where closing would move it. The library then sees nothing to
 * animate, never closes it and can't open it again; one point of way left makes it an ordinary closing.
 */
export function useSheetGestures() {
  const { animatedPosition, animatedDetentsState } = useBottomSheetInternal();
  const handlers = useGestureEventsHandlersDefault();
  const { handleOnEnd: end } = handlers;

  const handleOnEnd: GestureEventHandlerCallbackType = useCallback(
    (source, event) => {
      'worklet';
      const { closedDetentPosition } = animatedDetentsState.get();
      if (closedDetentPosition !== undefined && animatedPosition.get() >= closedDetentPosition) {
        animatedPosition.set(closedDetentPosition - 1);
      }
      end(source, event);
    },
    [animatedPosition, animatedDetentsState, end],
  );
  return { ...handlers, handleOnEnd };
}
