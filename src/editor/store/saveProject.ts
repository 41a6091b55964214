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
  checkProjectExists(editorType: EditorType, projectId: string, onMissing: () => void): Promise<boolean>;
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
      const onMissing = () => {
        giveUpOrder(store, project.id);
        // The copy on the device is all that is left of it, so one from the cart is kept from now on like any other.
        const { myProjectsStore } = store.dependencies;
        store.mode = EditorMode.EDIT_FROM_MY_PROJECTS;
        presentation.markAsOpened();
        myProjectsStore.removeProjectsAddedToCart([project.id]);
        void myProjectsStore.keepOpenProject();
        router.navigate('/');
      };
      if (!(yield* wait(store.checkProjectExists(editorType, project.id, onMissing)))) return LoadingState.DONE;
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
