import { useEffect, useRef } from 'react';
import { Gesture, type PanGesture, PointerType } from 'react-native-gesture-handler';
import { useStores } from '@/stores/useStores';
import { hasMouse } from '@/ui/components/touch/hasMouse';
import type { useAutoScroll } from './useAutoScroll';
import { useGestureSelection } from './useGestureSelection';
import { useIsSinglePhotoSelection } from './useIsSinglePhotoSelection';

/** Points that a finger has to move sideways; until then the grid may scroll. */
const startDistance = 30;

const isMouse = ({ pointerType }: { pointerType: PointerType }) => pointerType === PointerType.MOUSE;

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

  const pan = Gesture.Pan()
    .enabled(!isSingle)
    .runOnJS(true)
    .activeOffsetX([-startDistance, startDistance])
    // A mouse may have left its first photo by the time it has gone far enough, and means it all the same.
    .onBegin((event) => isMouse(event) && drag.onGestureStart(event))
    .onStart((event) => isMouse(event) || drag.onGestureStart(event))
    .onUpdate(autoScroll.handlePanGesture(drag.onGestureSelection))
    .onEnd(end);
  // A finger's way down scrolls the grid, a mouse's does not.
  return hasMouse() ? pan.activeOffsetY([-startDistance, startDistance]) : pan;
}
