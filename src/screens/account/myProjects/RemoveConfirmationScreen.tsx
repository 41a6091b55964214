/*
 * Asks for confirmation before a local project is removed. The project id arrives as a route
 * parameter, and confirming hands it to the store and then leaves. The back button leaves without
 * touching the store.
 */
import { useLocalSearchParams, useRouter } from 'expo-router';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';

export function RemoveConfirmationScreen() {
  const { myProjectsStore } = useStores();
  const { projectId } = useLocalSearchParams<{ projectId: string }>();
  const router = useRouter();
  const remove = () => {
    // The type on the parameters checks nothing at run time, so a route without an id only goes
    // back.
    if (projectId) myProjectsStore.removeLocalProject(projectId);
    router.back();
  };
  return (
    <ErrorScreenLayout
      icon="icon_big_trash"
      title={t('projectManagement:removeProjectConfirmation.title')}
      subtitle={t('projectManagement:removeProjectConfirmation.subtitle')}
      backButtonTitle={t('projectManagement:removeProjectConfirmation.backButtonTitle')}
      onBackButtonPress={() => router.back()}
      confirmationButtonTitle={t('projectManagement:removeProjectConfirmation.confirmationButtonTitle')}
      onConfirmationButtonPress={remove}
    />
  );
}
