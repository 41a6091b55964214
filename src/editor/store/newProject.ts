/*
 * Creates a new project for a product variant in two steps, and opens the screen that comes next.
 * The first step fetches the product and its family into the store; the second builds the project
 * from them, so it can't run before the first has succeeded. Both run in `runInState`, which turns
 * a thrown error into a failure state and the answer false. `openNewProject` goes through the
 * store's methods for both and moves on only when they answer true.
 */
import { EditorMode } from '@/common/EditorMode';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import { wait } from '@/common/wait';
import { ProjectSource } from '@/editor/kinds/ProjectSource';
import { router } from '@/platform/router';
import type { StateHost } from './FlowHost';
import { reportStart } from './reportStart';
import { runInState } from './runInState';

/** The product family's steps come first where it has any; they create the project at their end. */
export function* openNewProject(
  store: StateHost<'openNewProjectLoadingState'> & {
    fetchConfigurationOptionsForNewProject(variant: Variant, editorType: EditorType): Promise<boolean>;
    createNewProject(editorType: EditorType, withoutSession: boolean, source: ProjectSource): Promise<boolean>;
  },
  variant: Variant,
) {
  store.openNewProjectLoadingState = LoadingState.LOADING;
  if (yield* wait(store.fetchConfigurationOptionsForNewProject(variant, EditorType.YOL))) {
    // Here the flow ends without a project: `createNewProject` is not called on this path.
    if (store.productFamily?.isBuyingPathAvailable) {
      router.navigate('/editor/blank-step');
    } else if (yield* wait(store.createNewProject(EditorType.YOL, false, ProjectSource.STANDARD))) {
      router.navigate('/editor/photo-gallery');
    }
  }
  // A failure shows in the states of the two steps.
  store.openNewProjectLoadingState = LoadingState.DONE;
}

export function* fetchConfigurationOptions(
  store: StateHost<'fetchConfigurationOptionsLoadingState'>,
  variant: Variant,
  editorType: EditorType,
) {
  // Comes before the request and outside `runInState`, so the store keeps the new variant even if
  // the request fails.
  store.setVariantInfo(variant);
  const bridge = store.getEditorBridge({ editorType });
  return yield* runInState({
    *run() {
      const { tarnwellProductId, tarnwellFamilyId } = variant;
      const options = yield* wait(bridge.getConfigurationOptionsForNewProject(tarnwellProductId, tarnwellFamilyId));
      // The bridge supplies the classes, so the models in the store match the editor type that was
      // asked for.
      store.productFamily = new bridge.viewModels.ProductFamily(options.productFamily);
      store.product = new bridge.viewModels.Product(options.product);
      return true;
    },
    setState: (state) => (store.fetchConfigurationOptionsLoadingState = state),
    errorTracking: store.services.errorTracking,
  });
}

export function* createNewProject(
  store: StateHost<'createNewProjectLoadingState'> & {
    mode: EditorMode;
    slideFocusedIndex: number;
    clearPhotoSelection(): void;
  },
  editorType: EditorType,
  withoutSession: boolean,
  projectSource?: ProjectSource,
) {
  return yield* runInState({
    *run() {
      const { product, productFamily } = store;
      // Throwing is enough: `runInState` sets the failure state and answers false, and the store
      // keeps the project it had.
      if (!product || !productFamily) throw new Error('Product or product family not found');
      const documents = { product: product.toServerJSON(), productFamily: productFamily.toServerJSON() };
      const bridge = store.getEditorBridge({ editorType });
      const segments = yield* wait(bridge.createNewProjectAndPresentation(documents, withoutSession));
      // Has to be written before `updateFromJSON` takes the segments over. Without a source, they
      // stay as the bridge returned them.
      if (projectSource) segments.project.projectSave.extraData.sourceOfProject = projectSource;
      store.updateFromJSON(segments);
      // Photos chosen earlier don't carry over. Whoever wants to fill the new project has to
      // select photos after this step, as the propositions do.
      store.clearPhotoSelection();
      store.mode = EditorMode.NEW;
      // The one before may still be open: its set-up lies below it.
      store.slideFocusedIndex = 0;
      // Comes after `updateFromJSON`, because the report reads the project's id and source from
      // the store.
      reportStart('New project created', store);
      return true;
    },
    setState: (state) => (store.createNewProjectLoadingState = state),
    errorTracking: store.services.errorTracking,
  });
}
