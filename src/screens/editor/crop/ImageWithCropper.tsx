import { observer } from 'mobx-react-lite';
import { useMemo, useRef } from 'react';
import { PixelRatio, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import type { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { photoUriAt } from '@/platform/photoLibrary';
import { removeGonePhoto } from '@/screens/editor/slide/removeGonePhoto';
import { useStores } from '@/stores/useStores';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { ImageCropper } from './ImageCropper';
import { toPhotoBox } from './toPhotoBox';
import { useCropGestures } from './useCropGestures';
import { useImageEditorUpdater } from './useImageEditorUpdater';

/** The photo under its crop frame. Only the photo takes touches. */
export const ImageWithCropper = observer(function ImageWithCropper({ imageEditor }: { imageEditor: ImageEditor }) {
  const area = useRef<View>(null);
  const gestures = useCropGestures(imageEditor, area);
  const style = useImageEditorUpdater(imageEditor);
  return (
    <View ref={area} style={{ flex: 1, overflow: 'hidden' }}>
      <GestureDetector gesture={gestures}>
        <Animated.View testID="CroppedPhoto" style={[{ position: 'absolute' }, style]}>
          <LargePhoto key={imageEditor.photoUri} imageEditor={imageEditor} />
        </Animated.View>
      </GestureDetector>
      <ImageCropper imageEditor={imageEditor} />
    </View>
  );
});

/** In pixels: what the slide has most likely shown already. */
const previewWidth = 512;

/** Sharp enough for zooming in to twice the size. */
const LargePhoto = observer(function LargePhoto({ imageEditor }: { imageEditor: ImageEditor }) {
  const uri = imageEditor.photoUri ?? '';
  const { editorStore } = useStores();
  /** The page may still show a kept picture of one that was deleted on the phone. */
  const removeIfGone = (event: object) => {
    const slot = editorStore.presentation?.getImageSlotById(imageEditor.imageSlot?.id ?? '');
    if (slot) void removeGonePhoto(slot, editorStore, event);
  };
  const [source, preview] = useMemo(() => {
    const { width } = toPhotoBox(imageEditor.imageComponentRect, imageEditor.imageRotation);
    // In steps, because each width is a picture of its own.
    const large = photoUriAt(uri, 2 ** Math.ceil(Math.log2(2 * width * PixelRatio.get())));
    const small = photoUriAt(uri, previewWidth);
    return [{ uri: large }, small === large ? undefined : { uri: small }];
    // Asking for another size at every movement would load the photo again and again.
  }, [uri, imageEditor]);
  return (
    <CustomImage
      displayOptimization="quality"
      // The frame has the photo's shape. Any other fit makes Android load the photo anew at each zoom.
      contentFit="fill"
      source={source}
      placeholder={preview}
      onError={removeIfGone}
      style={[StyleSheet.absoluteFill, imageEditor.imageSlot?.isFlippedHorizontally && { transform: [{ scaleX: -1 }] }]}
    />
  );
});
