import { useEffect, useRef } from 'react';
import { Gesture, type PanGesture } from 'react-native-gesture-handler';
import { useStores } from '@/stores/useStores';
import type { useAutoScroll } from './useAutoScroll';
import { useGestureSelection } from './useGestureSelection';
import { useIsSinglePhotoSelection } from './useIsSinglePhotoSelection';

/** Points that the finger has to move sideways; until then the grid may scroll. */
const startDistance = 30;

/** The drag that selects a whole run of photos. */
export function useDragSelection(
  autoScroll: ReturnType<typeof useAutoScroll>,
  photoIds: readonly string[],
  topPadding: number,
  itemSize: number,
): PanGesture {
  const { selection } = useStores().photoStore;
  const isSingle = useIsSinglePhotoSelection();
  const drag = useGestureSelection(selection, photoIds, autoScroll.scrollOffset, topPadding, itemSize);
  const end = autoScroll.stopScrolling(drag.onGestureEnd);

  // A screen that closes under the finger keeps what the drag has chosen so far.
  const latestEnd = useRef(end);
  useEffect(() => void (latestEnd.current = end));
  useEffect(() => () => latestEnd.current(), []);

  return Gesture.Pan()
    .enabled(!isSingle)
    .runOnJS(true)
    .activeOffsetX([-startDistance, startDistance])
    .onStart(drag.onGestureStart)
    .onUpdate(autoScroll.handlePanGesture(drag.onGestureSelection))
    .onEnd(end);
}
