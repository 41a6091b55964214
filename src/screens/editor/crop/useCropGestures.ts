import { type RefObject, useMemo } from 'react';
import type { View } from 'react-native';
import { Gesture, type ComposedGesture } from 'react-native-gesture-handler';
import type { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { getFrameCorner } from '@/platform/appFrame';
import { CropGestures } from './CropGestures';
import { useWheel } from './useWheel';

/** Touches count from the window, the app from its own frame. */
function inFrame<Report extends { readonly absoluteX: number; readonly absoluteY: number }>(report: Report): Report {
  const { x, y } = getFrameCorner();
  return { ...report, absoluteX: report.absoluteX - x, absoluteY: report.absoluteY - y };
}

/** Pan and pinch at the same time, told to the editor on the script's thread. The wheel may turn anywhere over `area`. */
export function useCropGestures(imageEditor: ImageEditor, area: RefObject<View | null>): ComposedGesture {
  const gestures = useMemo(() => new CropGestures(imageEditor), [imageEditor]);
  useWheel(area, ({ factor, ...place }) => gestures.onWheel(inFrame(place), factor));
  return useMemo(() => {
    const pan = Gesture.Pan()
      .runOnJS(true)
      // Also fingers whose middle stays where it is have to start it, or a pinch would do nothing.
      .minDistance(0)
      .averageTouches(true)
      .onStart((event) => gestures.onPanStart(inFrame(event)))
      .onUpdate((event) => gestures.onPanUpdate(inFrame(event)))
      .onFinalize(() => gestures.onPanEnd());
    const pinch = Gesture.Pinch()
      .runOnJS(true)
      .onStart(() => gestures.onPinchStart())
      .onUpdate((event) => gestures.onPinchUpdate(event))
      .onEnd(() => gestures.onPinchEnd());
    return Gesture.Simultaneous(pan, pinch);
  }, [gestures]);
}
