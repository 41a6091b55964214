import { flow } from 'mobx';
import { EditorMode } from '@/common/EditorMode';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { PhotosLimit } from '@/common/PhotosLimit';
import { toast } from '@/platform/toast';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';

/** What the gallery asks of the project that is open in the editor. */
export interface GalleryProject {
  readonly photosLimits: PhotosLimit;
  readonly mode: EditorMode;
  readonly openProjectProgressText: string | undefined;
  readonly adaptProjectLoadingState: LoadingState;
  setAdaptProjectLoadingState(state: LoadingState): void;
  /** Fills the project with the chosen photos; false when that failed. */
  adaptProject(editorType: EditorType): Promise<boolean> & { cancel(): void };
  readonly presentation: {
    readonly numberOfUsedPhotos: number;
    markAsOpened(): void;
    replacePhoto(photoId: string): void;
  } | null;
}

/** What it asks of automatic creation, which opens the gallery with the photos of a proposition. */
export interface GalleryProposition {
  getSelectedProposition(): { readonly id: string } | null;
  unselectProposition(): void;
  markPropositionAsUsed(id: string): void;
  updatePhotoSelection(count: number): unknown;
  readonly updatePhotoSelectionLoadingState: LoadingState;
}

/** Stands in until the editor store holds projects: photos can be chosen, and that is all. */
const withoutProject = ({ selection }: RootStore['photoStore']): GalleryProject => ({
  photosLimits: selection.getPhotosLimit(),
  mode: EditorMode.NEW,
  openProjectProgressText: undefined,
  adaptProjectLoadingState: LoadingState.DONE,
  setAdaptProjectLoadingState: () => undefined,
  // oxlint-disable-next-line require-yield -- it can be cancelled like the real one
  adaptProject: flow(function* () {
    toast.show({ type: 'info', text1: 'Designing is not available yet.' });
    return false;
  }),
  presentation: null,
});

const withoutPropositions: GalleryProposition = {
  getSelectedProposition: () => null,
  unselectProposition: () => undefined,
  markPropositionAsUsed: () => undefined,
  updatePhotoSelection: () => undefined,
  updatePhotoSelectionLoadingState: LoadingState.DONE,
};

export const getGalleryProject = ({ editorStore, photoStore }: RootStore): GalleryProject =>
  editorStore.isEditorMounted ? editorStore : withoutProject(photoStore);

/** Not after a reload, which forgets the project. For observers. */
export function useIsProjectOpen(): boolean {
  const { editorStore, photoStore } = useStores();
  return editorStore.isEditorMounted || photoStore.selection.getPhotosLimit().max > 0;
}

/** For observers. */
export const useGalleryProject = (): GalleryProject => getGalleryProject(useStores());

export function getGalleryProposition({ smartStore }: RootStore): GalleryProposition {
  const { autoCreation } = smartStore;
  return 'getSelectedProposition' in autoCreation
    ? (autoCreation as unknown as GalleryProposition)
    : withoutPropositions;
}

/** For observers. */
export const useGalleryProposition = (): GalleryProposition => getGalleryProposition(useStores());

/** Whether the gallery shows the photos of an automatically created project. For observers. */
export const useIsAutoCreation = (): boolean => useGalleryProposition().getSelectedProposition() !== null;

/** The photos chosen now and those placed before. */
export const getChosenPhotosCount = (stores: RootStore): number =>
  stores.photoStore.selection.numberOfSelectedPhotos +
  (getGalleryProject(stores).presentation?.numberOfUsedPhotos ?? 0);

/** For observers. */
export const useChosenPhotosCount = (): number => getChosenPhotosCount(useStores());
