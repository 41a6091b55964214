import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';

/** The photos chosen now and those placed before. */
export const getChosenPhotosCount = ({ photoStore, editorStore }: RootStore): number =>
  photoStore.selection.numberOfSelectedPhotos + (editorStore.presentation?.numberOfUsedPhotos ?? 0);

/** For observers. */
export const useChosenPhotosCount = (): number => getChosenPhotosCount(useStores());

/** Whether the gallery shows the photos of an automatically created project. For observers. */
export const useIsAutoCreation = (): boolean => useStores().smartStore.autoCreation.getSelectedProposition() !== null;
