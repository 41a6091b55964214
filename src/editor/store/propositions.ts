/*
 * Opens products that are proposed together with photos. Both flows fetch the configuration,
 * create the project and only then select photos, since creating a project clears the selection. A
 * proposition from an order is filled straight away. One made by the app is filled and shown if it
 * is a calendar; otherwise its photos are offered in the gallery. A failure before the project
 * exists ends the flow with an error state and false.
 */
import { bestFirst } from '@/common/bestFirst';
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

/** Those that the product takes. The selection would warn of more, and the customer has chosen none of them. */
function choosePhotos(
  { photosLimits, dependencies }: PropositionHost & StateHost<never>,
  photoIds: readonly string[],
  bump: boolean,
): void {
  const { selection } = dependencies.photoStore;
  // Refused photos are dropped before the cut, so they take no places: with a maximum of 2 and the
  // ids a, b and c, of which b is refused, a and c are selected. Duplicates are not removed, which
  // `fillCalendar` relies on.
  const fitting = photoIds.filter((id) => selection.accepts(id)).slice(0, photosLimits.max);
  for (const id of fitting) selection.addPhotoToSelection(id, bump);
}

export function* openProjectProposition(
  store: PropositionHost &
    StateHost<'openProjectPropositionLoadingState'> & { mode: EditorMode; propositionId: string | null },
  { id, creationVariant, photoIds }: ProjectProposition,
  editorType: EditorType,
) {
  store.openProjectPropositionLoadingState = LoadingState.LOADING;
  if (!(yield* wait(store.fetchConfigurationOptionsForNewProject(creationVariant.variant, editorType)))) {
    store.openProjectPropositionLoadingState = LoadingState.ERROR;
    return false;
  }
  const isCreated = yield* wait(store.createNewProject(editorType, true, ProjectSource.CROSS_SELLING));
  // Has to follow `createNewProject`, which sets the mode to `NEW` when it succeeds and would
  // overwrite this one.
  store.mode = EditorMode.EDIT_FROM_CROSS_SELLING;
  if (!isCreated) {
    store.openProjectPropositionLoadingState = LoadingState.ERROR;
    return false;
  }
  choosePhotos(store, photoIds, true);
  // A failed adaptation doesn't fail the opening. The plain update isn't waited for, so its errors
  // are logged here and the flow goes on.
  if (!(yield* wait(store.adaptProject(editorType)))) {
    // The photos are in any case better off in the book than nowhere.
    store.presentation
      ?.updateSlidesForNewPhotoSelection(false)
      .catch((error: unknown) => store.services.errorTracking.logError(error));
  }
  // Comes after the adaptation, which cuts the pages to the number of photos only while the
  // presentation's `wasOpened` is false.
  store.presentation?.markAsOpened();
  store.propositionId = id;
  store.dependencies.myProjectsStore.noteOpenSuggestion();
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
  // The second step is skipped when the first answers false, so one check covers the failure of
  // either.
  const isCreated =
    (yield* wait(store.fetchConfigurationOptionsForNewProject(proposition.variant, editorType))) &&
    (yield* wait(store.createNewProject(editorType, false, ProjectSource.AUTO_CREATION)));
  if (!isCreated) {
    store.openAutoCreationPropositionLoadingState = LoadingState.ERROR;
    return false;
  }
  // Asked only now, when the project of this proposition has been created. With `yield*` the
  // calendar's steps belong to this flow, and the state stays "loading" until they end.
  if (store.isProductType(ProductType.CALENDAR)) yield* fillCalendar(store, proposition, editorType);
  else offerPhotos(store, proposition);
  store.openAutoCreationPropositionLoadingState = LoadingState.DONE;
  return true;
}

/** The photo of its card comes first, for the cover, and once more in its own place unless another photo needs that. */
function* fillCalendar(
  store: PropositionHost & StateHost<never>,
  { id, photos }: AutoCreationProposition,
  editorType: EditorType,
) {
  const { photoStore, smartStore } = store.dependencies;
  const { max } = store.photosLimits;
  const kept = bestFirst(photos.filter((photo) => photoStore.selection.accepts(photo.id))).slice(0, max);
  // Say the photos are a, b, c and `bestFirst` ranks them b, c, a. With a maximum of 4 there is a
  // place to spare, and b, a, b, c are chosen. With 3 the best one appears only in front: b, a, c.
  // So `chosen` never exceeds the maximum.
  const inside = new Set(kept.length < max ? kept : kept.slice(1));
  // After the cover, the photos keep the order of the proposition and not that of their scores.
  // The set compares objects, so `bestFirst` has to return the same ones it was given.
  const chosen = [...kept.slice(0, 1), ...photos.filter((photo) => inside.has(photo))];
  choosePhotos(
    store,
    chosen.map((photo) => photo.id),
    false,
  );
  yield* wait(store.adaptProject(editorType));
  smartStore.autoCreation.markPropositionAsUsed(id);
  store.presentation?.markAsOpened();
  router.navigate('/editor/presentation');
}

/** The customer goes on from the gallery, which is that of the selected proposition. */
function offerPhotos(store: PropositionHost & StateHost<never>, proposition: AutoCreationProposition): void {
  const { photos } = proposition;
  const { photoStore, smartStore } = store.dependencies;
  const albumId = VirtualAlbumIds.AUTO_CREATION;
  // The album holds all photos of the proposition, also those that are not selected, so that the
  // customer can still add them.
  photoStore.createVirtualAlbum(
    albumId,
    photos.map(({ id }) => id),
  );
  const chosen = photos.filter(({ isSelected }) => isSelected).map(({ id }) => id);
  choosePhotos(store, chosen, false);
  // Comes before the navigation, so that the gallery finds its proposition already selected.
  // Nothing is adapted here: the pages are still unfilled when the gallery opens.
  smartStore.autoCreation.selectProposition(proposition);
  router.navigate({ pathname: '/editor/photo-gallery/[albumId]', params: { albumId } });
}
