import { NavigationPromises } from '@/platform/navigationPromises';
import { log } from '@/services/errorTracking/log';
import type { RootStore } from '@/stores/RootStore';
import { keepProject } from './keepProject';

type Stores = Pick<RootStore, 'editorStore' | 'photoStore' | 'myProjectsStore' | 'submitOrderStore'>;

/**
 * Once the editor's screens are gone. The copy on the device is made of what `dispose` then drops, and whoever awaits
 * "editorUnmount" finds the stores empty.
 */
export function closeEditor(stores: Stores): void {
  const { editorStore, photoStore, submitOrderStore } = stores;
  log.v(`editor unmounting - ${editorStore.project?.id}`);
  void keepProject(stores);
  photoStore.selection.dispose();
  editorStore.dispose();
  submitOrderStore.resetLoadingState();
  NavigationPromises.resolveNavigationPromise('editorUnmount', undefined);
}
