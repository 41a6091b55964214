import { useIsFocused } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { ImageEditorBottomBar } from './ImageEditorBottomBar';
import { ImageWithCropper } from './ImageWithCropper';

/** Crops, turns, replaces or removes the photo of the slot that `projectPhotos` names as selected. */
export const ImageEditorScreen = observer(function ImageEditorScreen() {
  const { editorStore } = useStores();
  const { imageEditor } = editorStore;
  const { imageSlot } = imageEditor;
  // By value: a new object with the same numbers must not start over.
  const { top, bottom } = useSafeAreaInsets();
  useBlockHardwareBack(undefined, imageEditor.isImageEdited);

  useEffect(() => {
    const { presentation, projectPhotos, productFamily, services } = editorStore;
    const { selectedImageSlotIndex } = projectPhotos;
    const slot = presentation?.imageSlots[selectedImageSlotIndex ?? -1];
    if (!slot?.photo) {
      services.errorTracking.logWarning(new Error('Image slot or photo is null'), {
        imageSlot: slot,
        selectedImageSlotIndex,
        productType: productFamily?.productType,
        selectedImages: projectPhotos.getActualPhotoIdUuidArrayForSave(),
      });
      router.back();
      return undefined;
    }
    editorStore.imageEditor.init(slot, { top, bottom });
    return () => editorStore.clearImageEditor();
  }, [editorStore, top, bottom]);

  // By "Remove", or by the page below: it may be the first to find out that the photo was deleted on the device.
  const isPhotoGone = imageSlot !== null && !editorStore.presentation?.getImageSlotById(imageSlot.id)?.source;
  const isInFront = useIsFocused();
  useEffect(() => {
    if (isPhotoGone && isInFront) router.back();
  }, [isPhotoGone, isInFront]);

  const { width, height } = useWindowDimensions();
  const frame = useRef({ width, height });
  useEffect(() => {
    if (frame.current.width === width && frame.current.height === height) return;
    frame.current = { width, height };
    editorStore.imageEditor.fitToFrame();
  }, [editorStore, width, height]);

  return (
    <LoadingStateSwitcher loadingState={imageEditor.imageEditorInitializationLoadingState}>
      <View style={{ flex: 1, backgroundColor: '#000' }}>
        <ImageWithCropper imageEditor={imageEditor} />
        <ImageEditorBottomBar />
      </View>
    </LoadingStateSwitcher>
  );
});
