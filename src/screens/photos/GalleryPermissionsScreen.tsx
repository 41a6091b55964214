import { observer } from 'mobx-react-lite';
import { Utilities } from '@/common/Utilities';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { endOfTransition } from '@/platform/screenTransition';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { ProjectAutocreationInfo } from './ProjectAutocreationInfo';
import { useVisitToSettings } from './useVisitToSettings';

const close = () => (router.canGoBack() ? router.back() : router.replace('/'));

/** Asks for access to the photos, or for more of it. */
export const GalleryPermissionsScreen = observer(function GalleryPermissionsScreen() {
  const { photoStore, services } = useStores();
  const { permissions } = photoStore;
  const visitSettings = useVisitToSettings();

  /** The screen closes whatever comes of it; a failed request must not lock the person in. */
  const closeAfter = async (work: () => Promise<unknown>) => {
    try {
      await work();
    } catch (error) {
      services.errorTracking.logError(error);
    }
    // The gallery below checks the access at the same return to the app: it must still find this screen open.
    await Utilities.sleep(1);
    close();
  };
  const askForAccess = async () => {
    if (!permissions.isAnyAccessGranted) await permissions.askForPermissions();
    else if (!permissions.isFullAccessGranted) {
      await visitSettings();
      await permissions.getPermissions();
    }
  };

  /** Ends before the person has picked anything: the library tells of the new photos. */
  const pickPhotos = async () => {
    close();
    await endOfTransition();
    try {
      await permissions.openPermissionsPicker();
    } catch (error) {
      services.errorTracking.logError(error);
    }
  };

  const { subtitle, button } = getTexts(permissions);
  const canPick = permissions.isAnyAccessGranted && permissions.isLimitedAccessGranted;
  return (
    <ErrorScreenLayout
      icon="icon_gallery_locked"
      title={t('galleryPermissions:grantAccessTitle.text')}
      subtitle={subtitle}
      Component={ProjectAutocreationInfo}
      backButtonTitle={button}
      onBackButtonPress={() => void closeAfter(askForAccess)}
      autoWidthConfirmButton
      confirmationButtonTitle={canPick ? t('galleryPermissions:selectButton.title') : undefined}
      onConfirmationButtonPress={() => void pickPhotos()}
    />
  );
});

function getTexts({
  isAnyAccessGranted,
  isLimitedAccessGranted,
}: { [key in 'isAnyAccessGranted' | 'isLimitedAccessGranted']: boolean }) {
  if (!isAnyAccessGranted) {
    return {
      subtitle: t('galleryPermissions:grantAccessFromUndetermined.text'),
      button: t('galleryPermissions:nextButton.title'),
    };
  }
  return {
    subtitle: isLimitedAccessGranted
      ? t('galleryPermissions:grantAccessFromLimited.text')
      : t('galleryPermissions:grantAccessFromDenied.text'),
    button: t('galleryPermissions:settingsButton.title'),
  };
}
