import { router, type Href } from 'expo-router';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { haptics } from '@/platform/haptics';
import { toast } from '@/platform/toast';
import { PhotoLimitationsUtil } from '@/stores/photo/PhotoLimitationsUtil';
import { PhotoUtil } from '@/stores/photo/PhotoUtil';
import { useStores } from '@/stores/useStores';
import { useGalleryProject } from './galleryProject';
import { galleryPath, useIsSinglePhotoSelection } from './useIsSinglePhotoSelection';

/** What a tap and a long press on a photo of the grid do. */
export function usePhotoPress(photoId: string) {
  const { photoStore, services } = useStores();
  const { presentation } = useGalleryProject();
  const isSingle = useIsSinglePhotoSelection();
  const { selection, sync } = photoStore;
  const getPhoto = () => sync.syncedPhotos.get(photoId);
  const getProblems = () => PhotoLimitationsUtil.getPhotoProblems(photoStore.getPhotoLimitations(), getPhoto());

  const openPreview = () => router.push(`${galleryPath(isSingle)}/photo-preview?photoId=${photoId}` as Href);

  const onLongPress = () => {
    haptics.impact('light');
    openPreview();
    if (!isSingle && selection.getPhotoSelectionCount(photoId) === 0 && getPhoto() && getProblems().length === 0) {
      selection.addPhotoToSelection(photoId);
    }
  };

  const replacePhotoOfSlot = async () => {
    const photo = getPhoto();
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
    presentation?.replacePhoto(photoId);
    // Back to the albums, then out of the stack.
    if (router.canDismiss()) router.dismissAll();
    router.back();
  };

  const onPress = () => {
    const problems = getProblems();
    if (problems.length > 0) {
      toast.show({ type: 'info', text1: PhotoUtil.getPhotoProblemMessage(problems), visibilityTime: 5000 });
    } else if (isSingle) {
      replacePhotoOfSlot().catch((error) => services.errorTracking.logError(error));
    } else if (selection.getPhotoSelectionCount(photoId) > 1) {
      onLongPress();
    } else {
      selection.togglePhotoSelection(photoId);
    }
  };
  return { onPress, onLongPress };
}
