import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { RootStore } from '@/stores/RootStore';

/**
 * For whoever is about to close or replace the open project, where it may be kept. Says what came of it only when that
 * is certain: the storage may be full.
 */
export async function keepProject({ myProjectsStore }: Pick<RootStore, 'myProjectsStore'>): Promise<void> {
  if (!myProjectsStore.shouldStoreProjectLocally) return;
  if (await myProjectsStore.keepOpenProject()) {
    toast.show({ type: 'warning', text1: t('editor:projectSavedToast.text') });
  } else {
    toast.show({ type: 'error', text1: t('common:defaultErrorMessage.text') });
  }
}
