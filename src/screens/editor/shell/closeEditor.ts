import { t } from '@/i18n/t';
import { NavigationPromises } from '@/platform/navigationPromises';
import { toast } from '@/platform/toast';
import { log } from '@/services/errorTracking/log';
import type { RootStore } from '@/stores/RootStore';

type Stores = Pick<RootStore, 'editorStore' | 'photoStore' | 'myProjectsStore' | 'submitOrderStore' | 'services'>;

/**
 * Once the editor's screens are gone. The copy on the device is made of what `dispose` then drops, and whoever awaits
 * "editorUnmount" finds the stores empty.
 */
export function closeEditor(stores: Stores): void {
  const { editorStore, photoStore, myProjectsStore, submitOrderStore } = stores;
  log.v(`editor unmounting - ${editorStore.project?.id}`);
  if (myProjectsStore.shouldStoreProjectLocally) void keepProject(stores);
  photoStore.selection.dispose();
  editorStore.dispose();
  submitOrderStore.resetLoadingState();
  NavigationPromises.resolveNavigationPromise('editorUnmount', undefined);
}

/** Says what came of it only when that is certain: the storage may be full. */
async function keepProject({ myProjectsStore, services }: Stores): Promise<void> {
  let isKept = false;
  try {
    isKept = await myProjectsStore.keepOpenProject();
  } catch (error) {
    services.errorTracking.logError(error);
  }
  if (isKept) toast.show({ type: 'warning', text1: t('editor:projectSavedToast.text') });
  else toast.show({ type: 'error', text1: t('common:defaultErrorMessage.text') });
}
