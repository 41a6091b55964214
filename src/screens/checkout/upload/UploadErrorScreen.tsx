/*
 * Looks up the upload of the project named in the route, turns the reason of its problem into
 * texts, and lets the button lead on. For some reasons the button just goes back; for the others
 * it opens the project in the editor. When the photo counts as lost, its picture is left out here,
 * and it may be taken out of the project before the editor appears. A project without an upload is
 * sent to the cart.
 */
import { Redirect, useLocalSearchParams } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { isPhotoGone } from '@/screens/editor/slide/isPhotoGone';
import { UploadErrorReason } from '@/stores/upload/UploadErrorReason';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { clearPictureCache } from '@/ui/components/pictures/clearPictureCache';
import { UploadErrorPhoto } from './UploadErrorPhoto';

/**
 * Besides the texts, the result may carry one of two flags that steer the screen: isTriedAgain
 * makes the button go back without opening the project, isLost hides the picture and has the photo
 * checked after opening. No reason sets both.
 */
function describe(reason: unknown) {
  switch (reason) {
    case UploadErrorReason.TO_BIG_PHOTO:
      return {
        title: t('upload:toBigPhotoErrorTitle.text'),
        subtitle: t('upload:toBitPhotoErrorSubtitle.text'),
        confirmationButtonTitle: t('upload:toBitPhotoErrorConfirmationButton.title'),
      };
    case UploadErrorReason.PHOTO_RESHAPED:
      return {
        title: t('upload:unavailablePhotoErrorTitle.text'),
        subtitle: t('upload:reshapedPhotoErrorSubtitle.text'),
        confirmationButtonTitle: t('upload:unavailablePhotoErrorConfirmationButton.title'),
      };
    case UploadErrorReason.PHOTO_SIZES_DO_NOT_MATCH:
      return {
        title: t('upload:photoSizeNotMatchedErrorTitle.text'),
        subtitle: t('upload:photoSizeNotMatchedErrorSubtitle.text'),
        confirmationButtonTitle: t('upload:photoSizeNotMatchedErrorConfirmationButton.title'),
        isTriedAgain: true,
      };
    case UploadErrorReason.PHOTO_WIDTH_HEIGHT_SET_TO_MINUS_ONE:
      return {
        title: t('upload:photoWidthHeightSetToMinusOneErrorTitle.text'),
        subtitle: t('upload:photoWidthHeightSetToMinusOneErrorSubtitle.text'),
        confirmationButtonTitle: t('upload:photoWidthHeightSetToMinusOneErrorConfirmationButton.title'),
        isTriedAgain: true,
      };
    case UploadErrorReason.CANNOT_UPLOAD_TO_CLOUD:
      return {
        title: t('upload:cannotUploadPhotoToCloudErrorTitle.text'),
        subtitle: t('upload:cannotUploadPhotoToCloudErrorSubtitle.text'),
        confirmationButtonTitle: t('upload:cannotUploadPhotoToCloudErrorConfirmationButton.title'),
      };
    // Takes unknown reasons and also undefined, which arrives when the upload has no problem, so
    // the screen has texts in every case.
    default:
      return {
        title: t('upload:unavailablePhotoErrorTitle.text'),
        subtitle: t('upload:unavailablePhotoErrorSubtitle.text'),
        confirmationButtonTitle: t('upload:unavailablePhotoErrorConfirmationButton.title'),
        isLost: true,
      };
  }
}

/** Tells why a project's photos can't be sent, and leads to where that can be mended. */
export const UploadErrorScreen = observer(function UploadErrorScreen() {
  const { uploadStore, editorStore, photoStore } = useStores();
  const { projectId } = useLocalSearchParams<{ projectId: string }>();
  const found = uploadStore.getProjectUploadByProjectId(projectId);
  const photoUri = found?.upload.problem?.photoUri;
  // The layout receives this as a component type. A new function on each render would make React
  // mount the photo afresh and measure it again, so it changes only with the uri. As a hook it has
  // to stay above the early return.
  const Photo = useCallback(() => (photoUri ? <UploadErrorPhoto uri={photoUri} /> : null), [photoUri]);
  if (!found) return <Redirect href="/cart" />;

  const { upload, ...product } = found;
  const { problem, virtualProductHash } = upload;
  // The flags are taken out here, so that only the three texts are spread into the layout.
  const { isTriedAgain = false, isLost = false, ...texts } = describe(problem?.reason);

  const openProject = async () => {
    // The cart comes first, so a project that fails to open leaves the customer there, and going
    // back from the editor leads there too.
    router.dismissTo('/cart');
    // The hash lies inside the upload while the rest of the variant lies beside it, so the two are
    // put together again for the store.
    const variant = { virtualProductHash, ...product };
    if (!(await editorStore.openCartProject(projectId, variant, EditorType.YOL))) return;
    if (isLost) {
      await clearPictureCache();
      // Browsers may show the photo all the same, and nobody would know which one to replace.
      const { photoUuid = '' } = problem ?? {};
      // The photos of the project can be asked only now that it is open. The uuid is the project's
      // name for the photo; the sync and the check below want the id.
      const photoId = editorStore.projectPhotos.getId(photoUuid);
      // One that this device doesn't know is marked as missing anyway, and another device may still send it.
      if (photoId && photoStore.sync.syncedPhotos.has(photoId) && (await isPhotoGone(photoId))) {
        editorStore.presentation?.removeDevicePhotoAndClearAllUnreachable(photoUuid);
      }
    }
    // Comes after the removal has been decided, so the editor opens on the presentation as it
    // stands then.
    router.navigate('/editor/presentation');
  };

  return (
    <LoadingStateSwitcher
      loadingState={editorStore.openProjectLoadingState}
      shouldRenderChildren
      renderProgress={null}
      tryAgainCallback={() => editorStore.setOpenProjectLoadingState(LoadingState.DONE)}
    >
      <ErrorScreenLayout
        icon="icon_warning_big"
        {...texts}
        Component={isLost ? undefined : Photo}
        onConfirmationButtonPress={() => (isTriedAgain ? router.back() : void openProject())}
      />
    </LoadingStateSwitcher>
  );
});
