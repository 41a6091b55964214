/*
 * Draws the crop frame and lets the editor drive it. One shared rectangle feeds both the frame's
 * box and the shade around it, so the two can't drift apart. The component hands the editor a
 * function that places the frame and a handle that shows or hides the grid, and calls to these
 * move things without a React render. Touches pass through to the photo below.
 */
import { useLayoutEffect, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import type { RectRecord } from '@/common/Rect';
import type { CropperGridHandle, ImageEditor, PlaceView } from '@/editor/imageEditor/ImageEditor';
import { DimensionSize } from '@/editor/util/DimensionSize';
import { ImageEditorConstants } from '@/editor/util/ImageEditorConstants';
import { ImageEditorUtil } from '@/editor/util/ImageEditorUtil';
import { cropMovement, moveTo } from './cropMovement';
import { HalfTransparentOverlay } from './HalfTransparentOverlay';
import { ImageCropperCorners } from './ImageCropperCorners';
import { ImageCropperGrid } from './ImageCropperGrid';

const { LEFT, TOP } = ImageEditorConstants;

/** The crop with its border, on the screen. */
function toFrame(crop: RectRecord): RectRecord {
  const frame = ImageEditorUtil.addCropperFrameDimensions(crop);
  return { ...frame, x: frame.x + LEFT, y: frame.y + TOP };
}

/** What lies over the photo: the crop frame, its marks, and a shade over all that is cut off. */
export function ImageCropper({ imageEditor }: { imageEditor: ImageEditor }) {
  const frame = useSharedValue(() => toFrame(imageEditor.cropperViewRect));
  const gridOpacity = useSharedValue(0);
  // Kept stable, because the effect below depends on it: a new handle at each render would
  // register with the editor again and make the frame jump.
  const grid = useMemo(
    (): CropperGridHandle => ({
      show: () => gridOpacity.set(withTiming(1, { duration: 100 })),
      // Together with the movement that follows a drag.
      hide: () => gridOpacity.set(withDelay(300, withTiming(0, cropMovement))),
    }),
    [gridOpacity],
  );

  useLayoutEffect(() => {
    const updateCropper: PlaceView = (crop, animated) => moveTo(frame, toFrame(crop), animated);
    imageEditor.setupUpdateCropper(updateCropper, grid);
    // Without the animated flag the frame jumps. The shared value keeps its first rectangle, so a
    // different editor needs this call to bring the frame to its own crop.
    updateCropper(imageEditor.cropperViewRect);
  }, [imageEditor, frame, grid]);

  const style = useAnimatedStyle(() => {
    const { x, y, width, height } = frame.get();
    return { left: x, top: y, width, height };
  });
  return (
    <View style={[StyleSheet.absoluteFill, { pointerEvents: 'none' }]}>
      <HalfTransparentOverlay frame={frame} />
      <Animated.View
        testID="ImageCropper"
        style={[
          { position: 'absolute', borderWidth: DimensionSize.CROPPER_BORDER_WIDTH / 2, borderColor: 'transparent' },
          style,
        ]}
      >
        <ImageCropperCorners />
        <ImageCropperGrid opacity={gridOpacity} />
      </Animated.View>
    </View>
  );
}
