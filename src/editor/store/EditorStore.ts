import { flow, makeAutoObservable, observableRef, observableShallow } from 'mobx';
import { EditorMode } from '@/common/EditorMode';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Variant } from '@/common/offer/Variant';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import type { PhotosLimit } from '@/common/PhotosLimit';
import type { Rect } from '@/common/Rect';
import { HttpYolEditorApi, type TarnwellAppConfig } from '@/editor/api/HttpYolEditorApi';
import { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';
import type { Assets } from '@/editor/controllers/Assets';
import { Attributes } from '@/editor/controllers/Attributes';
import { Calendar } from '@/editor/controllers/Calendar';
import { Drag } from '@/editor/controllers/Drag';
import { EditorTutorials } from '@/editor/controllers/EditorTutorials';
import { ImageActions } from '@/editor/controllers/ImageActions';
import { SlideEditorState } from '@/editor/controllers/SlideEditorState';
import { SlideSelection } from '@/editor/controllers/SlideSelection';
import { Smart } from '@/editor/controllers/Smart';
import { Steps } from '@/editor/controllers/Steps';
import { Validation } from '@/editor/controllers/Validation';
import { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import type { SyncedPhotosSource } from '@/editor/kinds/DevicePhoto';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { PageSide } from '@/editor/kinds/PagePosition';
import type { ProjectSource } from '@/editor/kinds/ProjectSource';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { Thumbnail } from '@/editor/kinds/Thumbnail';
import type { VariantInfo } from '@/editor/kinds/VariantInfo';
import type {
  BottomSheetHandle,
  BottomSheetReference,
  CapturedView,
  SlideListHandle,
} from '@/editor/kinds/viewHandles';
import type { Presentation } from '@/editor/presentation/Presentation';
import type { Product } from '@/editor/project/Product';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import type { Project } from '@/editor/project/Project';
import { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { notBuilt } from '@/editor/util/notBuilt';
import type { ProductType } from '@/engine/constants/ProductType';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import type { AppServices } from '@/services/AppServices';

/** What the editor asks of the other stores. */
export interface EditorStoreDependencies {
  /** Empty for a guest. Rejects for a signed-in person who gets none. */
  getSessionId(): Promise<string>;
  readonly photoStore: SyncedPhotosSource & {
    readonly selection: {
      readonly selectedPhotoIds: readonly string[];
      unselectPhoto(photoId: string): void;
      dispose(): void;
      getPhotosLimit: () => PhotosLimit;
    };
  };
  /** Keeps what the photo analyser has found in a photo. */
  storeImportantBoundingBoxes(photoId: string, boxes: readonly Rect[], orientation: number): void;
  readonly myProjectsStore: object;
  /** When the back end refuses a session id with 401, forget it, ask for another and repeat the call once. */
  readonly authStore: { readonly isSignedIn: boolean; forgetTarnwellSessionId(): void };
  readonly configStore: object;
  readonly cartStore: object;
  readonly offerStore: object;
  readonly smartStore: object;
}

interface EditorStoreOptions {
  readonly services: Pick<AppServices, 'analytics' | 'errorTracking' | 'storage' | 'api' | 'photoAnalyser'>;
  /** Such a run must leave the document engine of the living app as it is. */
  readonly isBackgroundRun: boolean;
  readonly appVersionStore: { setup(getConfig: () => Promise<{ readonly data: TarnwellAppConfig }>): void };
  readonly dependencies: EditorStoreDependencies;
}

/** The project that is open in the editor. None can be opened yet. */
export class EditorStore {
  // The open project.
  productFamily: ProductFamily | null = null;
  product: Product | null = null;
  project: Project | null = null;
  presentation: Presentation | null = null;
  assets: Assets | null = null;
  mode: EditorMode = EditorMode.NEW;
  /** These four are of the variant that the project was opened for. */
  virtualProductHash: string | null = null;
  tarnwellProductId: string | null = null;
  productGroup: OfferProductGroup | null = null;
  editorProductGroup: OfferProductGroup | null = null;
  propositionId: string | null = null;
  projectWasRemovedOnServer = false;
  openProjectProgressText = '';

  fetchConfigurationOptionsLoadingState: LoadingState = LoadingState.DONE;
  createNewProjectLoadingState: LoadingState = LoadingState.DONE;
  openNewProjectLoadingState: LoadingState = LoadingState.DONE;
  openProjectLoadingState: LoadingState = LoadingState.DONE;
  openLocalProjectLoadingState: LoadingState = LoadingState.DONE;
  openProjectPropositionLoadingState: LoadingState = LoadingState.DONE;
  openAutoCreationPropositionLoadingState: LoadingState = LoadingState.DONE;
  adaptProjectLoadingState: LoadingState = LoadingState.DONE;
  saveProjectLoadingState: LoadingState = LoadingState.DONE;

  // What the editor's screens register and share.
  slideFocusedIndex = 0;
  flatListRef: SlideListHandle | null = null;
  viewShotRef: CapturedView | null = null;
  readonly bottomSheetRefs = new Map<string, BottomSheetReference | null>();
  slideEditorState: SlideEditorState | null = null;
  imageEditor: ImageEditor;

  readonly services: EditorStoreOptions['services'];
  readonly dependencies: EditorStoreDependencies;
  readonly bridge: YolEditorBridge;

  readonly tutorials: EditorTutorials;
  readonly validation: Validation;
  readonly steps: Steps;
  readonly attributes: Attributes;
  readonly smart: Smart;
  readonly calendar: Calendar;
  readonly projectPhotos: ProjectPhotos;
  readonly slideSelection: SlideSelection;
  readonly drag: Drag;
  readonly imageActions: ImageActions;

  constructor({ services, isBackgroundRun, appVersionStore, dependencies }: EditorStoreOptions) {
    this.services = services;
    this.dependencies = dependencies;
    this.imageEditor = new ImageEditor(this);
    this.tutorials = new EditorTutorials(services);
    // Without a project there are no photos to look up.
    this.bridge = new YolEditorBridge({ isBackgroundRun, getPhotoInfo: () => undefined });
    this.validation = new Validation(this);
    this.steps = new Steps(this);
    this.attributes = new Attributes(this);
    this.smart = new Smart(this);
    this.calendar = new Calendar(this);
    this.projectPhotos = new ProjectPhotos(dependencies.photoStore);
    this.slideSelection = new SlideSelection(this);
    this.drag = new Drag(this);
    this.imageActions = new ImageActions(this);
    const api = new HttpYolEditorApi((response) => services.analytics.logYolApiCall(response), {
      getSessionId: () => dependencies.getSessionId(),
      forgetSessionId: () => dependencies.authStore.forgetTarnwellSessionId(),
    });
    appVersionStore.setup(() => api.getTarnwellAppConfig());
    makeAutoObservable(
      this,
      {
        services: false,
        dependencies: false,
        bridge: false,
        flatListRef: observableRef,
        viewShotRef: observableRef,
        bottomSheetRefs: observableShallow,
      },
      { autoBind: true },
    );
  }

  /** How many photos may be chosen for the open project. */
  get photosLimits(): PhotosLimit {
    return notBuilt();
  }

  get isEditorMounted(): boolean {
    return this.presentation !== null && this.project !== null;
  }

  get projectSource(): ProjectSource | null {
    return this.project?.projectSave?.sourceOfProject ?? null;
  }

  /** Whether the open project is of that type, or of one of them. */
  isProductType(type: ProductType | readonly ProductType[]): boolean {
    const productType = this.productFamily?.productType;
    return productType !== undefined && [type].flat().includes(productType);
  }

  getEditorBridge({ editorType }: { readonly editorType: EditorType }): YolEditorBridge {
    if (editorType !== EditorType.YOL) throw new Error('Unsupported editor type');
    return this.bridge;
  }

  setSlideFocusedIndex(index: number, scroll = true, animated = true): void {
    this.slideFocusedIndex = index;
    if (scroll) this.flatListRef?.scrollToIndex({ index, animated });
  }

  setFlatListRef(list: SlideListHandle | null): void {
    this.flatListRef = list;
  }

  setViewShotRef(view: CapturedView | null): void {
    this.viewShotRef = view;
  }

  setBottomSheetRefByName(name: string, reference: BottomSheetReference | null): void {
    this.bottomSheetRefs.set(name, reference);
  }

  getBottomSheetRefByName(name: string): BottomSheetHandle | null {
    return this.bottomSheetRefs.get(name)?.current ?? null;
  }

  initSlideEditorState(side: PageSide): void {
    this.slideEditorState = new SlideEditorState(this, side);
  }

  clearSlideEditorState(): void {
    this.slideEditorState = null;
  }

  clearImageEditor(): void {
    this.imageEditor = new ImageEditor(this);
  }

  clearPhotoSelection(): void {
    this.projectPhotos.dispose();
    this.slideSelection.dispose();
  }

  setFetchConfigurationOptionsLoadingState(state: LoadingState): void {
    this.fetchConfigurationOptionsLoadingState = state;
  }

  setCreateNewProjectLoadingState(state: LoadingState): void {
    this.createNewProjectLoadingState = state;
  }

  setOpenProjectLoadingState(state: LoadingState): void {
    this.openProjectLoadingState = state;
  }

  setOpenLocalProjectLoadingState(state: LoadingState): void {
    this.openLocalProjectLoadingState = state;
  }

  setAutoCreationPropositionLoadingState(state: LoadingState): void {
    this.openAutoCreationPropositionLoadingState = state;
  }

  setAdaptProjectLoadingState(state: LoadingState): void {
    this.adaptProjectLoadingState = state;
  }

  setSaveProjectLoadingState(state: LoadingState): void {
    this.saveProjectLoadingState = state;
  }

  /** No project comes of it yet; photos can be chosen already. */
  // oxlint-disable-next-line require-yield -- screens start it as a flow
  openNewProject = flow(function* (this: EditorStore, _variant: Variant) {
    const { selection } = this.dependencies.photoStore;
    selection.dispose();
    selection.getPhotosLimit = () => ({ min: 1, max: 60 });
    toast.show({ type: 'info', text1: 'Designing is not available yet.', text2: 'You can already choose photos.' });
    router.navigate('/editor/photo-gallery');
  });

  // Each of these flows answers whether it succeeded.
  /* oxlint-disable require-yield -- not built */

  fetchConfigurationOptionsForNewProject = flow(function* (
    this: EditorStore,
    variant: Variant,
    editorType: EditorType,
  ): Generator<unknown, boolean> {
    return notBuilt(variant, editorType);
  });

  createNewProject = flow(function* (
    this: EditorStore,
    editorType: EditorType,
    withoutSession: boolean,
    projectSource?: ProjectSource,
  ): Generator<unknown, boolean> {
    return notBuilt(editorType, withoutSession, projectSource);
  });

  /** False when the project is gone; any other failure is thrown. */
  checkProjectExists = flow(function* (
    this: EditorStore,
    editorType: EditorType,
    projectId: string,
    onMissing: () => void,
  ): Generator<unknown, boolean> {
    return notBuilt(editorType, projectId, onMissing);
  });

  openCartProject = flow(function* (
    this: EditorStore,
    projectId: string,
    variantInfo: VariantInfo,
    editorType: EditorType,
  ): Generator<unknown, boolean> {
    return notBuilt(projectId, variantInfo, editorType);
  });

  openLocalProject = flow(function* (
    this: EditorStore,
    projectId: string,
    editorType: EditorType,
  ): Generator<unknown, boolean> {
    return notBuilt(projectId, editorType);
  });

  openProjectProposition = flow(function* (
    this: EditorStore,
    proposition: {
      readonly id: string;
      readonly creationVariant: { readonly variant: Variant };
      readonly photoIds: readonly string[];
    },
    editorType: EditorType,
  ): Generator<unknown, boolean> {
    return notBuilt(proposition, editorType);
  });

  openAutoCreationProposition = flow(function* (
    this: EditorStore,
    proposition: {
      readonly id: string;
      readonly variant: Variant;
      readonly photos: readonly { readonly id: string; readonly score: number; readonly isSelected: boolean }[];
    },
    editorType: EditorType,
  ): Generator<unknown, void> {
    notBuilt(proposition, editorType);
  });

  /** Fills the project with the chosen photos. */
  adaptProject = flow(function* (this: EditorStore, editorType: EditorType): Generator<unknown, boolean> {
    return notBuilt(editorType);
  });

  saveProject = flow(function* (this: EditorStore, editorType: EditorType): Generator<unknown, boolean> {
    return notBuilt(editorType);
  });

  /* oxlint-enable require-yield */

  /** Takes over what the engine has made of the project. */
  updateFromJSON(segments: EditorSegments): void {
    notBuilt(segments);
  }

  replaceAssets(assets: NonNullable<EditorSegments['assets']>): void {
    notBuilt(assets);
  }

  captureThumbnail(refreshLocalCopy: boolean): Promise<Thumbnail | null> {
    return notBuilt(refreshLocalCopy);
  }

  debouncedCaptureThumbnail(refreshLocalCopy: boolean): void {
    notBuilt(refreshLocalCopy);
  }

  removeUnusedPhotosIfStillExists(): void {
    notBuilt();
  }

  async uploadPhotoToCloud(
    projectId: string,
    photo: unknown,
    overwrite: boolean,
    editorType: EditorType,
  ): Promise<void> {
    notBuilt(projectId, photo, overwrite, editorType);
  }

  async getPhotosFromCloudForProject(projectId: string, editorType: EditorType): Promise<readonly unknown[]> {
    return notBuilt(projectId, editorType);
  }

  async getAllSelectedPhotosInProject(
    projectId: string,
    editorType: EditorType,
  ): Promise<readonly SelectedPhotoEntry[]> {
    return notBuilt(projectId, editorType);
  }

  async getInstanceConfiguration(projectId: string, editorType: EditorType): Promise<PhotoLimitations> {
    return notBuilt(projectId, editorType);
  }

  /** The next `dispose` calls it. */
  addCancellableTask(cancel: () => void): void {
    notBuilt(cancel);
  }

  /** Closes the project. */
  dispose(): void {
    notBuilt();
  }
}
