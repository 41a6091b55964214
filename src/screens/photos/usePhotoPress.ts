import { useMemo } from 'react';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { haptics } from '@/platform/haptics';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { endOfWayBack } from '@/platform/wayBack';
import { PhotoLimitationsUtil } from '@/stores/photo/PhotoLimitationsUtil';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';
import { galleryPath, useIsSinglePhotoSelection } from './useIsSinglePhotoSelection';

export interface PhotoPress {
  onPress(photoId: string): void;
  onLongPress(photoId: string): void;
}

/** What a tap and a long press on a photo of the grid do. Made once for the whole grid: a cell has to appear quickly. */
export function usePhotoPress(): PhotoPress {
  const stores = useStores();
  const isSingle = useIsSinglePhotoSelection();
  return useMemo(() => createPhotoPress(stores, isSingle), [stores, isSingle]);
}

function createPhotoPress(stores: RootStore, isSingle: boolean): PhotoPress {
  const { photoStore, services } = stores;
  const { selection, sync } = photoStore;
  const getPhoto = (photoId: string) => sync.syncedPhotos.get(photoId);
  const getProblems = (photoId: string) =>
    PhotoLimitationsUtil.getPhotoProblems(photoStore.getPhotoLimitations(), getPhoto(photoId));

  const openPreview = (photoId: string) => router.push(`${galleryPath(isSingle)}/photo-preview?photoId=${photoId}`);

  const onLongPress = (photoId: string) => {
    haptics.impact('light');
    openPreview(photoId);
    if (
      !isSingle &&
      selection.getPhotoSelectionCount(photoId) === 0 &&
      getPhoto(photoId) &&
      getProblems(photoId).length === 0
    ) {
      selection.addPhotoToSelection(photoId);
    }
  };

  /** The second of two quick taps would go back once more, out of the editor. */
  let isReplacing = false;

  const replacePhotoOfSlot = async (photoId: string) => {
    if (isReplacing) return;
    isReplacing = true;
    const photo = getPhoto(photoId);
    if (photo && photo.importantBoundingBoxes.length === 0) {
      const storeBoxes = PhotoUtil.photoImportantBoundingBoxesUpdater(sync, services.storage);
      await services.photoAnalyser.findImportantBoundingBoxesInPhoto([photo], storeBoxes);
    }
    services.analytics.logEvent(
      AnalyticsEventType.EVENT,
      [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.EDITOR, AnalyticsEventTag.GALLERY],
      'Photo selected',
      { isSinglePhotoSelectionMode: true, photoId },
    );
    stores.editorStore.presentation?.replacePhoto(photoId);
    // Back to the albums, then out of the stack.
    if (router.canDismiss()) {
      router.dismissAll();
      await endOfWayBack();
    }
    router.back();
  };

  const onPress = (photoId: string) => {
    const problems = getProblems(photoId);
    // Whatever is chosen can be let go, also what another product took.
    const isAsked = isSingle || !selection.containsPhoto(photoId);
    if (isAsked && problems.length > 0) {
      toast.show({ type: 'info', text1: PhotoUtil.getPhotoProblemMessage(problems), visibilityTime: 5000 });
    } else if (isSingle) {
      replacePhotoOfSlot(photoId).catch((error) => {
        isReplacing = false;
        services.errorTracking.logError(error);
      });
    } else if (selection.getPhotoSelectionCount(photoId) > 1) {
      onLongPress(photoId);
    } else {
      selection.togglePhotoSelection(photoId);
    }
  };
  return { onPress, onLongPress };
}
