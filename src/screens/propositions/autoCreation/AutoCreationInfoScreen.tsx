/*
 * Shows the explanation with a single button, which goes back, leads to the settings or asks for
 * access, depending on the state at the moment of the press.
 */
import { observer } from 'mobx-react-lite';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useVisitToSettings } from '@/screens/photos/useVisitToSettings';
import { AutoCreationState } from '@/stores/smart/AutoCreationState';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { AutoCreationInfoContent } from './AutoCreationInfoContent';

/** Explains the projects that make themselves, and asks for the photos that they need. */
export const AutoCreationInfoScreen = observer(function AutoCreationInfoScreen() {
  const { smartStore, photoStore } = useStores();
  const { permissions } = photoStore;
  const visitSettings = useVisitToSettings();

  // Neither way to the photos leaves this screen by itself. Once the access has moved the state on
  // from PERMISSION, the next press goes back.
  const goOn = async () => {
    if (smartStore.autoCreation.autoCreationState !== AutoCreationState.PERMISSION) {
      router.back();
    } else if (permissions.isAnyAccessGranted) {
      // The system asks only once.
      await visitSettings();
      // Comes after the visit, because the access may have been changed there; read earlier, it
      // would still be the old one.
      await permissions.getPermissions();
    } else {
      await permissions.askForPermissions();
    }
  };

  return (
    <ErrorScreenLayout
      icon="icon_autocreation_info"
      title={t('autoCreation:info.title')}
      subtitle={t('autoCreation:info.description')}
      Component={AutoCreationInfoContent}
      backButtonTitle={t('autoCreation:info.button')}
      onBackButtonPress={() => void goOn()}
    />
  );
});
