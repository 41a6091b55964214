import { reaction, runInAction } from 'mobx';
import { useEffect } from 'react';
import { EditorMode } from '@/common/EditorMode';
import { useStores } from '@/stores/useStores';

/**
 * A reload, or a system short of memory, ends the app while photos are being chosen for a new project. The next one of
 * the same kind begins with them. Whoever leaves the gallery gives them up.
 */
export function useKeptChoice(): void {
  const { editorStore, photoStore, smartStore, services } = useStores();
  useEffect(() => {
    const { productFamily, mode } = editorStore;
    const hasPhotosAlready = mode !== EditorMode.NEW || smartStore.autoCreation.getSelectedProposition() !== null;
    if (!productFamily || hasPhotosAlready) return undefined;
    const { selection } = photoStore;
    const { storage } = services;
    const { id } = productFamily;
    if (!selection.selectedPhotoIds.length) {
      // Stops at the maximum, which may be lower this time.
      runInAction(() => storage.getChosenPhotos(id).every((photoId) => selection.addPhotoToSelection(photoId)));
    }
    const stop = reaction(
      () => (editorStore.presentation?.wasOpened ? [] : [...selection.selectedPhotoIds]),
      (photoIds) => storage.saveChosenPhotos(id, photoIds),
      { fireImmediately: true },
    );
    return () => {
      stop();
      storage.saveChosenPhotos(id, []);
    };
  }, [editorStore, photoStore, smartStore, services]);
}
