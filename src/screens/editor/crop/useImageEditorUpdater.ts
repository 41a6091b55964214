/*
 * Turns the editor's rectangle and rotation into one animated style. The hook registers a function
 * through which the editor places the photo; it writes to a shared box and rotation, which move
 * the view without a React render.
 */
import { useLayoutEffect, useRef } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { ImageEditor, PlaceView } from '@/editor/imageEditor/ImageEditor';
import { cropMovement, moveTo } from './cropMovement';
import { toPhotoBox } from './toPhotoBox';

/** Lets the editor move and turn the photo. Gives the style of its view. */
export function useImageEditorUpdater(imageEditor: ImageEditor) {
  const getBox = () => toPhotoBox(imageEditor.imageComponentRect, imageEditor.imageRotation);
  const box = useSharedValue(getBox);
  const rotation = useSharedValue(() => imageEditor.imageRotation);
  /** Quarter turns without an end, so that the photo always turns clockwise. */
  const turns = useRef(imageEditor.imageRotation);

  useLayoutEffect(() => {
    const updateImage: PlaceView = (rect, animated) => {
      const { imageRotation } = imageEditor;
      moveTo(box, toPhotoBox(rect, imageRotation), animated);
      if (!animated || turns.current % 4 === imageRotation) return;
      // Adds the one to three quarter turns still missing. From 3 to rotation 0 that is (0 - 3 +
      // 4) % 4 = 1, so turns becomes 4 and the photo goes on to 360 degrees instead of back to 0.
      turns.current += (imageRotation - (turns.current % 4) + 4) % 4;
      rotation.set(withTiming(turns.current, cropMovement));
    };
    imageEditor.setup(updateImage);
    // The ref and the shared value keep what the first editor gave, so another editor's rotation
    // is set here, without animation.
    turns.current = imageEditor.imageRotation;
    rotation.set(turns.current);
    updateImage(imageEditor.imageComponentRect);
  }, [imageEditor, box, rotation]);

  return useAnimatedStyle(() => {
    const { x, y, width, height } = box.get();
    return { left: x, top: y, width, height, transform: [{ rotate: `${rotation.get() * 90}deg` }] };
  });
}
