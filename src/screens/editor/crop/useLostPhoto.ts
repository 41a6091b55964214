import type { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { router } from '@/platform/router';
import { isPhotoGone } from '@/screens/editor/slide/isPhotoGone';
import { useStores } from '@/stores/useStores';

/**
 * For a photo that doesn't load. The page may still show a kept picture of one that was deleted on the phone; then its
 * slot is emptied, and there is nothing left to crop.
 */
export function useLostPhoto(imageEditor: ImageEditor): () => void {
  const { editorStore } = useStores();
  const leaveIfGone = async () => {
    const { presentation, projectPhotos } = editorStore;
    const { source, photo } = presentation?.imageSlots[projectPhotos.selectedImageSlotIndex ?? -1] ?? {};
    if (!source || !photo || !(await isPhotoGone(photo.id))) return;
    presentation?.removeDevicePhotoAndClearAllUnreachable(source.id);
    // It may have been closed meanwhile.
    if (editorStore.imageEditor === imageEditor) router.back();
  };
  return () => void leaveIfGone();
}
