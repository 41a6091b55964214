import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorMode } from '@/common/EditorMode';
import type { EditorType } from '@/common/EditorType';
import type { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { Smart } from '@/editor/controllers/Smart';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { StateHost } from './FlowHost';
import { runInState } from './runInState';

type AdaptationHost = StateHost<'adaptProjectLoadingState'> & {
  readonly mode: EditorMode;
  readonly smart: Smart;
  readonly createNewProjectLoadingState: LoadingState;
};

const modesOfNewProjects: readonly EditorMode[] = [EditorMode.NEW, EditorMode.EDIT_FROM_CROSS_SELLING];

/** Fills the open project with the photos that are selected. They stay selected when it fails. */
export function* adaptProject(store: AdaptationHost, editorType: EditorType) {
  const { smart, services } = store;
  const logEvent = (name: string, extra: object) =>
    services.analytics.logEvent(AnalyticsEventType.EVENT, [AnalyticsEventTag.EDITOR], name, {
      productFamilyId: store.productFamily?.id,
      ...extra,
    });
  return yield* runInState({
    *run() {
      const isSmart = smart.shouldRunSmartCreation;
      const chosenCount = countChosenPhotos(store);
      const putSlidesBack = cutPages(store, editorType);
      let isFilled = false;
      try {
        // Without the smart project, and without the plain one that was to replace it.
        if (isSmart && !(yield* wait(smart.createSmartPresentation(editorType)))) {
          const state = store.createNewProjectLoadingState;
          logEvent('Adapt Project error', { error: 'The plain project could not be created' });
          return state;
        }
        if (store.presentation) yield* wait(store.presentation.updateSlidesForNewPhotoSelection(isSmart));
        isFilled = true;
      } finally {
        // Also when it was cancelled: next time, more photos may be selected.
        if (!isFilled) putSlidesBack();
      }
      if (isSmart) tellOfSurplus(chosenCount, store.presentation?.numberOfUsedPhotos ?? 0);
      const smartConfiguration = smart.smartConfiguration?.toServerJSON();
      logEvent('Adapt Project succeed', { isPresentationCreationBySmart: isSmart, smartConfiguration });
      return true;
    },
    setState: (state) => (store.adaptProjectLoadingState = state),
    errorTracking: services.errorTracking,
    onFailure: (error) => logEvent('Adapt Project error', { error }),
  });
}

/** Without those that were deleted since they were chosen. */
function countChosenPhotos({ dependencies: { photoStore } }: AdaptationHost): number {
  return photoStore.selection.selectedPhotoIds.filter((id) => photoStore.sync.syncedPhotos.has(id)).length;
}

/** How many photos a smart book takes depends on its theme too, and is known for certain only once it is made. */
function tellOfSurplus(chosenCount: number, count: number): void {
  if (chosenCount <= count) return;
  toast.show({ type: 'warning', text1: t('photoGallery:toManyPhotosSelectedError.text', { count }) });
}

/** Leaves a new project as many pages as its photos need, where the product wants it so. */
function cutPages(store: AdaptationHost, editorType: EditorType): () => void {
  const { presentation, mode } = store;
  const isNew = presentation?.wasOpened === false && modesOfNewProjects.includes(mode);
  if (!isNew || !store.getEditorBridge({ editorType }).settings.mobileSetPagesBasedOnPhotosCountMode) return () => {};
  const { slides } = presentation;
  presentation.autoSetPagesFromInitialPhotoSelection();
  return () => {
    const isStillOpen = store.presentation === presentation;
    if (isStillOpen) presentation.updateSlidesOrder(slides, 0, presentation.slides.length);
  };
}
