import { reaction, runInAction } from 'mobx';
import { useEffect } from 'react';
import { EditorMode } from '@/common/EditorMode';
import { LoadingState } from '@/common/LoadingState';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';

/** Nobody finds a new project again before its pages were shown, but the same kind of product. */
function getPlace({ editorStore }: RootStore): string | undefined {
  const { mode, presentation, project, productFamily } = editorStore;
  return mode === EditorMode.NEW && !presentation?.wasOpened ? productFamily?.id : project?.id;
}

/**
 * A reload, or a system short of memory, ends the app while photos are being chosen. They are chosen again when the
 * gallery next opens for the same project, or for a new one of the same kind. Whoever leaves the gallery gives them up.
 */
export function useKeptChoice(): void {
  const stores = useStores();
  useEffect(() => {
    const { photoStore, smartStore, services } = stores;
    const { selection } = photoStore;
    const { storage } = services;
    const firstPlace = getPlace(stores);
    // A proposition brings its own photos.
    if (firstPlace === undefined || smartStore.autoCreation.getSelectedProposition()) return undefined;
    let place = firstPlace;
    if (!selection.selectedPhotoIds.length) {
      const { sync } = photoStore;
      const isKnown = sync.loadingState === LoadingState.DONE;
      const photoIds = storage.getChosenPhotos(place).filter((id) => !isKnown || sync.isOnDevice(id));
      // The product may take fewer this time, or refuse some. Others may have been deleted since and can't be scored:
      // the gallery takes them out once it has read its albums.
      runInAction(() => photoIds.forEach((photoId) => selection.addPhotoToSelection(photoId, false)));
    }
    const stop = reaction(
      () => [...selection.selectedPhotoIds],
      (photoIds) => {
        place = getPlace(stores) ?? place;
        storage.saveChosenPhotos(place, photoIds);
      },
      { fireImmediately: true },
    );
    return () => {
      stop();
      storage.saveChosenPhotos(place, []);
    };
  }, [stores]);
}
