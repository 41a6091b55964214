import { EditorMode } from '@/common/EditorMode';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import type { PhotosLimit } from '@/common/PhotosLimit';
import { VirtualAlbumIds } from '@/common/VirtualAlbumIds';
import { wait } from '@/common/wait';
import { ProjectSource } from '@/editor/kinds/ProjectSource';
import { ProductType } from '@/engine/constants/ProductType';
import { router } from '@/platform/router';
import type { StateHost } from './FlowHost';

interface PropositionHost {
  readonly photosLimits: PhotosLimit;
  fetchConfigurationOptionsForNewProject(variant: Variant, editorType: EditorType): Promise<boolean>;
  createNewProject(editorType: EditorType, withoutSession: boolean, source: ProjectSource): Promise<boolean>;
  adaptProject(editorType: EditorType): Promise<boolean>;
}

/** A product proposed with the photos of an order. */
export interface ProjectProposition {
  readonly id: string;
  readonly creationVariant: { readonly variant: Variant };
  readonly photoIds: readonly string[];
}

/** A product that the app has made of the phone's photos. */
export interface AutoCreationProposition {
  readonly id: string;
  readonly variant: Variant;
  readonly photos: readonly {
    readonly id: string;
    readonly score: number;
    readonly isSelected: boolean;
  }[];
}

/** As many as the product takes. The selection would warn of more, and the customer has chosen none of them. */
const takeFitting = <Photo>({ photosLimits }: PropositionHost, photos: readonly Photo[]): readonly Photo[] =>
  photos.slice(0, photosLimits.max);

export function* openProjectProposition(
  store: PropositionHost &
    StateHost<'openProjectPropositionLoadingState'> & { mode: EditorMode; propositionId: string | null },
  { id, creationVariant, photoIds }: ProjectProposition,
  editorType: EditorType,
) {
  const { selection } = store.dependencies.photoStore;
  store.openProjectPropositionLoadingState = LoadingState.LOADING;
  if (!(yield* wait(store.fetchConfigurationOptionsForNewProject(creationVariant.variant, editorType)))) {
    store.openProjectPropositionLoadingState = LoadingState.ERROR;
    return false;
  }
  const isCreated = yield* wait(store.createNewProject(editorType, true, ProjectSource.CROSS_SELLING));
  store.mode = EditorMode.EDIT_FROM_CROSS_SELLING;
  if (!isCreated) {
    store.openProjectPropositionLoadingState = LoadingState.ERROR;
    return false;
  }
  for (const photoId of takeFitting(store, photoIds)) selection.addPhotoToSelection(photoId);
  if (!(yield* wait(store.adaptProject(editorType)))) {
    // The photos are in any case better off in the book than nowhere.
    store.presentation
      ?.updateSlidesForNewPhotoSelection(false)
      .catch((error: unknown) => store.services.errorTracking.logError(error));
  }
  store.presentation?.markAsOpened();
  store.propositionId = id;
  store.openProjectPropositionLoadingState = LoadingState.DONE;
  return true;
}

export function* openAutoCreationProposition(
  store: PropositionHost &
    StateHost<'openAutoCreationPropositionLoadingState'> & { isProductType(type: ProductType): boolean },
  proposition: AutoCreationProposition,
  editorType: EditorType,
) {
  store.openAutoCreationPropositionLoadingState = LoadingState.LOADING;
  const isCreated =
    (yield* wait(store.fetchConfigurationOptionsForNewProject(proposition.variant, editorType))) &&
    (yield* wait(store.createNewProject(editorType, false, ProjectSource.AUTO_CREATION)));
  if (!isCreated) {
    // The gallery of the next project would take it for its own.
    store.dependencies.smartStore.autoCreation.unselectProposition();
    store.openAutoCreationPropositionLoadingState = LoadingState.ERROR;
    return false;
  }
  if (store.isProductType(ProductType.CALENDAR)) yield* fillCalendar(store, proposition, editorType);
  else offerPhotos(store, proposition);
  store.openAutoCreationPropositionLoadingState = LoadingState.DONE;
  return true;
}

/** The best photo comes first, for the cover, and once more in its own place. */
function* fillCalendar(
  store: PropositionHost & StateHost<never>,
  { id, photos }: AutoCreationProposition,
  editorType: EditorType,
) {
  const { photoStore, smartStore } = store.dependencies;
  const [firstPhoto] = photos;
  const best = photos.reduce((chosen, photo) => (chosen && photo.score > chosen.score ? photo : chosen), firstPhoto);
  const chosen = takeFitting(store, best ? [best, ...photos] : []);
  for (const photo of chosen) photoStore.selection.addPhotoToSelection(photo.id, false);
  yield* wait(store.adaptProject(editorType));
  smartStore.autoCreation.markPropositionAsUsed(id);
  store.presentation?.markAsOpened();
  router.navigate('/editor/presentation');
}

/** The customer goes on from the gallery. */
function offerPhotos(store: PropositionHost & StateHost<never>, { photos }: AutoCreationProposition): void {
  const { photoStore } = store.dependencies;
  const albumId = VirtualAlbumIds.AUTO_CREATION;
  photoStore.createVirtualAlbum(
    albumId,
    photos.map(({ id }) => id),
  );
  const chosen = takeFitting(
    store,
    photos.filter(({ isSelected }) => isSelected),
  );
  for (const { id } of chosen) photoStore.selection.addPhotoToSelection(id, false);
  router.navigate({ pathname: '/editor/photo-gallery/[albumId]', params: { albumId } });
}
