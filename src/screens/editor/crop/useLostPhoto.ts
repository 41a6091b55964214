import type { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import { router } from '@/platform/router';
import { removeGonePhoto } from '@/screens/editor/slide/removeGonePhoto';
import { useStores } from '@/stores/useStores';

/**
 * For a photo that doesn't load. The page may still show a kept picture of one that was deleted on the phone; then its
 * slot is emptied, and there is nothing left to crop.
 */
export function useLostPhoto(imageEditor: ImageEditor): (event: object) => void {
  const { editorStore } = useStores();
  const leaveIfGone = async (event: object) => {
    const { presentation, projectPhotos } = editorStore;
    const slot = presentation?.imageSlots[projectPhotos.selectedImageSlotIndex ?? -1];
    if (!slot || !(await removeGonePhoto(slot, editorStore, event))) return;
    // It may have been closed meanwhile.
    if (editorStore.imageEditor === imageEditor) router.back();
  };
  return (event) => void leaveIfGone(event);
}
