import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { RootStore } from '@/stores/RootStore';

/**
 * For whoever is about to close or replace the open project. Says what came of it only when that is certain: the storage
 * may be full. Of a project that is not to be kept it says nothing.
 */
export async function keepProject({
  myProjectsStore,
}: Pick<RootStore, 'myProjectsStore'>): Promise<boolean | undefined> {
  const isKept = await myProjectsStore.keepOpenProject();
  if (isKept) {
    toast.show({ type: 'warning', text1: t('editor:projectSavedToast.text') });
  } else if (isKept === false) {
    toast.show({ type: 'error', text1: t('editor:projectNotSavedToast.text') });
  }
  return isKept;
}
