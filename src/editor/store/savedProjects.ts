import { EditorMode } from '@/common/EditorMode';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { VariantInfo } from '@/editor/kinds/VariantInfo';
import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { t } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { LocalProjectMeta } from '@/services/storage/records';
import type { FlowHost, StateHost } from './FlowHost';
import { reportStart } from './reportStart';
import { runInState } from './runInState';

interface SavedProjectHost extends FlowHost {
  mode: EditorMode;
  propositionId: string | null;
  readonly projectPhotos: ProjectPhotos;
  checkProjectExists(editorType: EditorType, projectId: string, onMissing: () => void): Promise<boolean | undefined>;
}

export function* openCartProject(
  store: SavedProjectHost & StateHost<'openProjectLoadingState'>,
  projectId: string,
  variantInfo: VariantInfo,
  editorType: EditorType,
) {
  const { errorTracking } = store.services;
  const bridge = store.getEditorBridge({ editorType });
  return yield* runInState({
    *run() {
      const onMissing = () => giveUpOrder(store, projectId);
      const exists = yield* wait(store.checkProjectExists(editorType, projectId, onMissing));
      if (exists === false) return LoadingState.DONE;
      const segments = yield* wait(bridge.openProjectAndPresentationFromCloud(projectId));
      store.setVariantInfo(variantInfo);
      store.updateFromJSON(segments);
      loadProjectPhotos(store);
      startInCart(store, store.dependencies.cartStore.markProjectAsChanged(projectId));
      store.mode = EditorMode.EDIT_FROM_CART;
      reportStart('Opened project from cart', store);
      return true;
    },
    setState: (state) => (store.openProjectLoadingState = state),
    errorTracking,
  });
}

export function* openLocalProject(
  store: SavedProjectHost & StateHost<'openLocalProjectLoadingState'>,
  projectId: string,
  editorType: EditorType,
) {
  const { myProjectsStore } = store.dependencies;
  const { errorTracking } = store.services;
  const bridge = store.getEditorBridge({ editorType });
  return yield* runInState({
    *run() {
      const isForgotten = (yield* wait(bridge.checkIfProjectExists(projectId))) === false;
      const localProject = myProjectsStore.getLocalProjectSegments(projectId);
      if (!localProject && isForgotten) {
        toast.show({ type: 'error', text1: t('editor:projectErrorExpired.text') });
        myProjectsStore.removeLocalProject(projectId);
        return LoadingState.DONE;
      }
      if (!localProject) throw new Error('The copy on the device is missing');
      const meta = myProjectsStore.localProjectsMeta.find((kept) => kept.projectId === projectId);
      const variant = findVariant(localProject.product, store, meta);
      if (!variant) {
        toast.show({ type: 'error', text1: t('editor:openProjectErrorProductWithdrownFromSale.text') });
        errorTracking.logError(new Error('Virtual product hash not found'));
        return LoadingState.DONE;
      }
      store.setVariantInfo(variant);
      const segments = yield* wait(bridge.openProjectAndPresentation(localProject));
      // The copy holds all but a number that the back end knows.
      if (isForgotten) segments.project.id = yield* wait(bridge.createProjectId(segments));
      store.updateFromJSON(segments);
      loadProjectPhotos(store);
      store.mode = EditorMode.EDIT_FROM_MY_PROJECTS;
      store.propositionId = meta?.propositionId ?? null;
      store.presentation?.markAsOpened();
      if (isForgotten) yield* wait(myProjectsStore.keepRenumberedProject(projectId));
      reportStart('Open project from my projects', store);
      return true;
    },
    setState: (state) => (store.openLocalProjectLoadingState = state),
    errorTracking,
  });
}

/** For a project that the back end has forgotten: the lab could not print it. */
export function giveUpOrder(store: FlowHost, projectId: string): void {
  toast.show({ type: 'error', text1: t('editor:projectErrorExpired.text') });
  const { cartStore } = store.dependencies;
  const order = cartStore.getOrderByUuid(projectId);
  if (order) startInCart(store, cartStore.removeOrder(order.id));
}

/** The customer need not wait for the cart. */
function startInCart({ services }: FlowHost, request: Promise<unknown>): void {
  request.catch((error) => services.errorTracking.logError(error));
}

/** Of the product as it is sold now. */
function findVariant(
  product: unknown,
  { dependencies: { offerStore, smartStore } }: FlowHost,
  { tarnwellProductId, virtualProductHash, variantId }: Partial<LocalProjectMeta> = {},
): VariantInfo | undefined {
  if (!offerStore.offer) throw new Error('The offer is not loaded');
  // The back end doesn't name the product of every project that it holds.
  const { id = tarnwellProductId } = (product ?? {}) as { id?: string };
  if (!id) return undefined;
  const key = { virtualProductHash: virtualProductHash ?? undefined, id: variantId ?? undefined };
  return smartStore.getVariantByTarnwellProductId(id, key);
}

/** Tells the slots which photos of the device they show. A photo without an entry is lost to them. */
export function loadProjectPhotos({
  project,
  projectPhotos,
  presentation,
}: Pick<SavedProjectHost, 'project' | 'projectPhotos' | 'presentation'>): void {
  if (!project?.projectSave) return;
  projectPhotos.updateFromJSON(project.projectSave.selectedPhotosMap);
  presentation?.clearFromUnreachablePhotos();
  presentation?.cropReshapedPhotos();
}
