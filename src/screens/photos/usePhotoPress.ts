import { useFocusEffect, useNavigation } from 'expo-router';
import type { NavigationProp } from 'expo-router/react-navigation';
import { observable, runInAction } from 'mobx';
import { useCallback, useMemo } from 'react';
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

export interface GridPress extends PhotoPress {
  /** Whether the photo was chosen for the slot and is still being fetched. For observers. */
  isAwaited(photoId: string): boolean;
}

type Navigation = Pick<NavigationProp<object>, 'isFocused'>;

/** What a tap and a long press on a photo of the grid do. Made once for the whole grid: a cell has to appear quickly. */
export function usePhotoPress(): GridPress {
  const stores = useStores();
  const isSingle = useIsSinglePhotoSelection();
  const navigation = useNavigation();
  const press = useMemo(() => createPhotoPress(stores, isSingle, navigation), [stores, isSingle, navigation]);
  // Whoever leaves the grid has given the awaited photo up, also when they are back before it is there.
  useFocusEffect(useCallback(() => press.stopAwaiting, [press]));
  return press;
}

function createPhotoPress(stores: RootStore, isSingle: boolean, navigation: Navigation) {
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

  /** At most one photo, with its tap. In a map, so that a cell follows nothing but its own. */
  const awaited = observable.map<string, symbol>();
  const stopAwaiting = () => runInAction(() => awaited.clear());

  const replacePhotoOfSlot = async (photoId: string) => {
    // The second of two quick taps would go back once more, out of the editor.
    if (awaited.size || !navigation.isFocused()) return;
    const tap = Symbol(photoId);
    runInAction(() => awaited.set(photoId, tap));
    const isAwaited = () => awaited.get(photoId) === tap;
    try {
      const photo = getPhoto(photoId);
      if (photo && photo.importantBoundingBoxes.length === 0) {
        const storeBoxes = PhotoUtil.photoImportantBoundingBoxesUpdater(sync, services.storage);
        await services.photoAnalyser.findImportantBoundingBoxesInPhoto([photo], storeBoxes);
      }
      // Photos that the phone keeps in the cloud take their time.
      if (!isAwaited() || !navigation.isFocused()) return;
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
    } catch (error) {
      // Somebody who has been away may have chosen the same photo again by now.
      if (isAwaited()) stopAwaiting();
      services.errorTracking.logError(error);
    }
  };

  const onPress = (photoId: string) => {
    const problems = getProblems(photoId);
    // Whatever is chosen can be let go, also what another product took.
    const isAsked = isSingle || !selection.containsPhoto(photoId);
    if (isAsked && problems.length > 0) {
      toast.show({ type: 'info', text1: PhotoUtil.getPhotoProblemMessage(problems), visibilityTime: 5000 });
    } else if (isSingle) {
      void replacePhotoOfSlot(photoId);
    } else if (selection.getPhotoSelectionCount(photoId) > 1) {
      onLongPress(photoId);
    } else {
      selection.togglePhotoSelection(photoId);
    }
  };
  return { onPress, onLongPress, isAwaited: (photoId: string) => awaited.has(photoId), stopAwaiting };
}
