import { EditorMode } from '@/common/EditorMode';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { Assets } from '@/editor/controllers/Assets';
import type { Thumbnail } from '@/editor/kinds/Thumbnail';
import { getSegments } from '@/editor/util/getSegments';
import { router } from '@/platform/router';
import type { StateHost } from './FlowHost';
import { runInState } from './runInState';
import { giveUpOrder } from './savedProjects';

type SaveHost = StateHost<'saveProjectLoadingState'> & {
  mode: EditorMode;
  readonly assets: Assets | null;
  captureThumbnail(refreshLocalCopy: boolean): Promise<Thumbnail | null>;
  removeUnusedPhotosIfStillExists(): void;
};

/** Brings the open project to the editor back end. */
export function* saveProject(store: SaveHost, editorType: EditorType) {
  const bridge = store.getEditorBridge({ editorType });
  return yield* runInState({
    *run() {
      const { project, presentation } = store;
      if (!project || !presentation) throw new Error('No project is open');
      if ((yield* wait(bridge.checkIfProjectExists(project.id))) === false) {
        yield* keepForgottenProject(store, project.id);
        return LoadingState.DONE;
      }
      // The order has a picture with all photos already, which one with holes in it would replace.
      const hasBetterPicture =
        store.mode === EditorMode.EDIT_FROM_CART &&
        presentation.slidesInPicture.some(({ imageSlots }) => imageSlots.some(({ isPhotoMissing }) => isPhotoMissing));
      const thumbnail = hasBetterPicture ? null : yield* wait(store.captureThumbnail(false));
      store.removeUnusedPhotosIfStillExists();
      const segments = { ...getSegments(store), assets: store.assets?.toServerJSON() };
      yield* wait(bridge.saveProjectAndPresentation(segments, thumbnail));
      presentation.isModified = false;
      return true;
    },
    setState: (state) => (store.saveProjectLoadingState = state),
    errorTracking: store.services.errorTracking,
  });
}

/**
 * For one that the back end has forgotten. The copy on the device is all that is left of it, so one from the cart is kept
 * like any other.
 */
function* keepForgottenProject(store: SaveHost, projectId: string) {
  giveUpOrder(store, projectId);
  const { myProjectsStore } = store.dependencies;
  store.mode = EditorMode.EDIT_FROM_MY_PROJECTS;
  store.presentation?.markAsOpened();
  myProjectsStore.removeProjectsAddedToCart([projectId]);
  // Without room for the copy, the open editor is the only place of the work.
  if ((yield* wait(myProjectsStore.keepOpenProject())) !== false) router.dismissTo('/');
}
