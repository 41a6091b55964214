import { type RefObject, useMemo } from 'react';
import type { View } from 'react-native';
import { Gesture, type GestureTouchEvent, type PanGesture } from 'react-native-gesture-handler';
import type { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { getFrameCorner } from '@/platform/appFrame';
import { CropGestures } from './CropGestures';
import { useWheel } from './useWheel';

/** Touches count from the window, the app from its own frame. */
function inFrame<Place extends { readonly absoluteX: number; readonly absoluteY: number }>(places: readonly Place[]) {
  const { x, y } = getFrameCorner();
  return places.map((place) => ({ ...place, absoluteX: place.absoluteX - x, absoluteY: place.absoluteY - y }));
}

/** Fingers are read on the script's thread, where the editor lives. The wheel may turn anywhere over `area`. */
export function useCropGestures(imageEditor: ImageEditor, area: RefObject<View | null>): PanGesture {
  const gestures = useMemo(() => new CropGestures(imageEditor), [imageEditor]);
  useWheel(area, ({ factor, ...place }) => inFrame([place]).forEach((inside) => gestures.onWheel(inside, factor)));
  return useMemo(() => {
    const read = ({ allTouches }: GestureTouchEvent) => gestures.onTouches(inFrame(allTouches));
    const readLifted = ({ allTouches, changedTouches }: GestureTouchEvent) => {
      const lifted = new Set(changedTouches.map(({ id }) => id));
      gestures.onTouches(inFrame(allTouches.filter(({ id }) => !lifted.has(id))));
    };
    return (
      Gesture.Pan()
        .runOnJS(true)
        // Takes the fingers from whatever else would follow them, such as the way back.
        .minDistance(0)
        .onTouchesDown(read)
        .onTouchesMove(read)
        .onTouchesUp(readLifted)
        .onTouchesCancelled(() => gestures.onTouches([]))
    );
  }, [gestures]);
}
