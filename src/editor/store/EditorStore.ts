/*
 * Keeps the state of the one project that is open in the editor and gives screens and controllers
 * a single object to observe and call. A flow loads or changes a project through the bridge, and
 * `updateFromJSON` turns the resulting segments into view models, which replace the former ones
 * together or not at all. The controllers are built once with the store, receive the store itself
 * and outlive the single project. `dispose` takes the project away again and leaves the store
 * ready for the next one. The reactions set up in the constructor follow the project, its slides
 * and the shop's offer.
 */
import { flow, makeAutoObservable, observableRef, observableShallow, reaction } from 'mobx';
import { debounce } from '@/common/debounce';
import { EditorMode } from '@/common/EditorMode';
import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { OfferProductGroup } from '@/common/OfferProductGroup';
import type { Variant } from '@/common/offer/Variant';
import { defaultPhotoLimitations, type PhotoLimitations, readPhotoLimitations } from '@/common/PhotoLimitations';
import type { PhotosLimit } from '@/common/PhotosLimit';
import { wait } from '@/common/wait';
import type { TarnwellAppConfig } from '@/editor/api/HttpYolEditorApi';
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
import { SmartConfiguration } from '@/editor/controllers/SmartConfiguration';
import { Steps } from '@/editor/controllers/Steps';
import { Validation } from '@/editor/controllers/Validation';
import { ImageEditor } from '@/editor/imageEditor/ImageEditor';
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
import { ProductType } from '@/engine/constants/ProductType';
import type { PhotoForUpload, RemotePhoto } from '@/engine/operations/processes/YolUploadPhotos';
import type { AppServices } from '@/services/AppServices';
import { log } from '@/services/errorTracking/log';
import { adaptProject } from './adaptProject';
import { captureThumbnail } from './captureThumbnail';
import type { EditorStoreDependencies } from './EditorStoreDependencies';
import { type LeavingOptions, leaveProject } from './leaveProject';
import { createNewProject, fetchConfigurationOptions, openNewProject } from './newProject';
import { isOpening, openInstead } from './openInstead';
import { openAutoCreationProposition, openProjectProposition } from './propositions';
import { openCartProject, openLocalProject } from './savedProjects';
import { saveProject } from './saveProject';

export type { EditorStoreDependencies } from './EditorStoreDependencies';

interface EditorStoreOptions {
  readonly services: Pick<AppServices, 'analytics' | 'errorTracking' | 'storage' | 'api' | 'photoAnalyser'>;
  /** Such a run must leave the document engine of the living app as it is. */
  readonly isBackgroundRun: boolean;
  readonly appVersionStore: { setup(getConfig: () => Promise<{ readonly data: TarnwellAppConfig }>): void };
  readonly dependencies: EditorStoreDependencies;
}

/** What callers hand to a flow that stands in a file of its own. */
type RequestOf<Flow> = Flow extends (store: never, ...request: infer Request) => unknown ? Request : never;

/** In milliseconds, from the last of several changes to the new picture. */
const thumbnailDelay = 2000;

/** The project that is open in the editor. Its flows stand in files of their own. */
export class EditorStore {
  // The open project.
  productFamily: ProductFamily | null = null;
  product: Product | null = null;
  project: Project | null = null;
  presentation: Presentation | null = null;
  assets: Assets | null = null;
  /**
   * `EDIT_FROM_CART` keeps `replaceWithdrawnVariant` from exchanging the variant; `dispose` goes
   * back to `NEW`.
   */
  mode: EditorMode = EditorMode.NEW;
  /** These five are of the variant that the project was opened for. */
  virtualProductHash: string | null = null;
  variantId: number | null = null;
  tarnwellProductId: string | null = null;
  productGroup: OfferProductGroup | null = null;
  editorProductGroup: OfferProductGroup | null = null;
  propositionId: string | null = null;
  /**
   * Set by `checkProjectExists`, and taken back by `dispose` and by each successful
   * `updateFromJSON`.
   */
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
  /**
   * Not readonly like the controllers below, because `clearImageEditor` puts a new one in its
   * place. Read it through the store instead of keeping a reference.
   */
  imageEditor: ImageEditor;

  readonly services: EditorStoreOptions['services'];
  readonly dependencies: EditorStoreDependencies;
  readonly bridge: YolEditorBridge;
  /** Null while the editor has no screens. */
  closeScreens: (() => void) | null = null;
  /** Called before the project is closed. */
  private cancelTasks: (() => void)[] = [];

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
    // The parts get a store that is still being built: a constructor called here can keep the
    // reference, but can't yet read a part that is assigned further down.
    this.imageEditor = new ImageEditor(this);
    this.tutorials = new EditorTutorials(services);
    this.bridge = new YolEditorBridge({
      isBackgroundRun,
      getSessionId: () => dependencies.getSessionId(),
      forgetSessionId: () => dependencies.authStore.forgetTarnwellSessionId(),
      // `projectPhotos` is assigned only after the bridge. The arrow function looks it up when a
      // size is asked for, so the order does no harm as long as the bridge doesn't ask while it is
      // being constructed.
      getPhotoInfo: (photoUuid) => this.projectPhotos.getSize(photoUuid),
      analyticsApiCallEventLogger: (response) => services.analytics.logYolApiCall(response),
    });
    this.validation = new Validation(this);
    this.steps = new Steps(this);
    this.attributes = new Attributes(this);
    this.smart = new Smart(this);
    this.calendar = new Calendar(this);
    this.projectPhotos = new ProjectPhotos(dependencies.photoStore);
    this.slideSelection = new SlideSelection(this);
    this.drag = new Drag(this);
    this.imageActions = new ImageActions(this);
    appVersionStore.setup(() => this.bridge.getTarnwellAppConfigRequest());
    // A function instead of a value: the limits are worked out when the selection asks, so they
    // follow the open project. The getter for the photo limitations below works the same way and
    // falls back to the defaults while no product family is loaded.
    dependencies.photoStore.selection.getPhotosLimit = () => this.photosLimits;
    dependencies.photoStore.setupPhotoLimitationsGetter(
      () => this.productFamily?.photoLimitations ?? defaultPhotoLimitations,
    );
    // Has to come after the assignments above, since MobX only makes those properties observable
    // that exist by now. `false` leaves a member out of tracking. The two `observableRef` fields
    // are tracked by replacement, without looking into the view handles, and the shallow map
    // tracks its entries but not what they hold. `autoBind` lets methods be passed on as bare
    // callbacks. The type argument names `cancelTasks` because a private key is otherwise not
    // accepted.
    makeAutoObservable<this, 'cancelTasks'>(
      this,
      {
        services: false,
        dependencies: false,
        bridge: false,
        closeScreens: false,
        cancelTasks: false,
        flatListRef: observableRef,
        viewShotRef: observableRef,
        bottomSheetRefs: observableShallow,
      },
      { autoBind: true },
    );
    // Reactions belong after `makeAutoObservable`; before it there would be nothing to track. This
    // one compares the project itself and not a boolean, so going from one project without limits
    // straight to another reports the second one too.
    reaction(
      () => this.projectWithoutPhotoLimits,
      (project) => this.reportMissingPhotoLimits(project),
    );
    // Compares the `slides` value by identity, so it runs when the presentation supplies another
    // list, and also when the presentation goes away.
    reaction(
      () => this.presentation?.slides,
      () => this.slideSelection.unselectGoneSlides(),
    );
    // Tracks nothing but the offer. The fields that `replaceWithdrawnVariant` reads and writes are
    // outside the tracked function, so its own changes don't start it again, and setting a new
    // variant doesn't start it either.
    reaction(
      () => dependencies.offerStore.offer,
      () => this.replaceWithdrawnVariant(),
    );
  }

  /** How many photos may be chosen for the open project. */
  get photosLimits(): PhotosLimit {
    // The order of the cases matters: prints take their limits from the project's settings even if
    // smart creation would apply. Settings from 20 to 100 give `{ min: 20, max: 100 }`; without
    // settings both ends are 0.
    if (this.isProductType(ProductType.PRINTS)) {
      const { pagesFrom, pagesTo } = this.project?.globalParameters?.pagesSettings ?? {};
      return { min: pagesFrom ?? 0, max: pagesTo ?? 0 };
    }
    if (this.smart.shouldRunSmartCreation) return this.smart.smartPhotosLimit;
    // Slots with a photo of the theme don't ask for one of the user's. With 12 slots, 2 of them
    // showing theme photos, up to 10 photos may be chosen; with no presentation it is 0.
    const slots = this.presentation?.imageSlots.filter(({ hasThemePhoto }) => !hasThemePhoto);
    return { min: 0, max: slots?.length ?? 0 };
  }

  /** Photos cannot be chosen for such prints. */
  private get projectWithoutPhotoLimits(): Project | null {
    const isMissing = this.isProductType(ProductType.PRINTS) && !this.project?.globalParameters?.pagesSettings;
    return isMissing ? this.project : null;
  }

  private reportMissingPhotoLimits(project: Project | null): void {
    // The reaction also runs when the value returns to null, because the project was closed or
    // another one has its settings. There is nothing to report then.
    if (!project) return;
    this.createNewProjectLoadingState = LoadingState.ERROR;
    const extra = { productFamilyId: this.productFamily?.id, productId: this.product?.id };
    this.services.errorTracking.logError(new Error('Configuration error: no pages settings found'), extra);
  }

  get isEditorMounted(): boolean {
    return this.presentation !== null && this.project !== null;
  }

  /** Whichever it is, until it has opened or failed to. */
  get isOpeningProject(): boolean {
    return isOpening(this);
  }

  get projectSource(): ProjectSource | null {
    return this.project?.projectSave?.sourceOfProject ?? null;
  }

  /** Whether the open project is of that type, or of one of them. */
  isProductType(type: ProductType | readonly ProductType[]): boolean {
    const productType = this.productFamily?.productType;
    // Wrapping and flattening turns a single type and a list of types into the same flat list.
    // While no family is loaded the answer is false for whatever type is asked.
    return productType !== undefined && [type].flat().includes(productType);
  }

  getEditorBridge({ editorType }: { readonly editorType: EditorType }): YolEditorBridge {
    // Thrown at once, not as a rejection. Inside the async methods and flows below it turns into a
    // rejected promise, except in `getInstanceConfiguration`, which catches it and answers with
    // defaults.
    if (editorType !== EditorType.YOL) throw new Error('Unsupported editor type');
    return this.bridge;
  }

  setSlideFocusedIndex(index: number, scroll = true, animated = true): void {
    this.slideFocusedIndex = index;
    // The index is kept even when no list is registered; the scrolling is then skipped.
    if (scroll) this.flatListRef?.scrollToIndex({ index, animated });
  }

  setFlatListRef(list: SlideListHandle | null): void {
    this.flatListRef = list;
  }

  setViewShotRef(view: CapturedView | null): void {
    this.viewShotRef = view;
  }

  setBottomSheetRefByName(name: string, reference: BottomSheetReference | null): void {
    // A null is stored under the name and doesn't remove the entry; the map is emptied in
    // `dispose`.
    this.bottomSheetRefs.set(name, reference);
  }

  getBottomSheetRefByName(name: string): BottomSheetHandle | null {
    // An unknown name, a stored null and a reference whose sheet isn't mounted all come out as
    // null.
    return this.bottomSheetRefs.get(name)?.current ?? null;
  }

  initSlideEditorState(side: PageSide): void {
    this.slideEditorState = new SlideEditorState(this, side);
  }

  clearSlideEditorState(): void {
    this.slideEditorState = null;
  }

  setCloseScreens(closeScreens: (() => void) | null): void {
    // `dispose` leaves this callback in place, so whoever registers it has to pass null once the
    // screens are gone.
    this.closeScreens = closeScreens;
  }

  clearImageEditor(): void {
    this.imageEditor = new ImageEditor(this);
  }

  clearPhotoSelection(): void {
    this.projectPhotos.dispose();
    this.slideSelection.dispose();
  }

  /**
   * These setters let code outside the class change a state within an action.
   * `openNewProjectLoadingState` has none: `openInstead` gets the name of that field instead.
   */
  setFetchConfigurationOptionsLoadingState(state: LoadingState): void {
    this.fetchConfigurationOptionsLoadingState = state;
  }

  setCreateNewProjectLoadingState(state: LoadingState): void {
    this.createNewProjectLoadingState = state;
  }

  setOpenProjectLoadingState(state: LoadingState): void {
    this.openProjectLoadingState = state;
  }

  setOpenProjectPropositionLoadingState(state: LoadingState): void {
    this.openProjectPropositionLoadingState = state;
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

  /**
   * One action writes all five fields, so no observer sees the hash of one variant beside the id
   * of another. A missing id is kept as null.
   */
  setVariantInfo({ virtualProductHash, id, tarnwellProductId, productGroup, editorProductGroup }: VariantInfo): void {
    this.virtualProductHash = virtualProductHash;
    this.variantId = id ?? null;
    this.tarnwellProductId = tarnwellProductId;
    this.productGroup = productGroup;
    this.editorProductGroup = editorProductGroup;
  }

  /** The cart takes only what the shop sells today, and what it holds already. */
  private replaceWithdrawnVariant(): void {
    const { virtualProductHash, variantId, tarnwellProductId, mode } = this;
    const { offerStore, smartStore } = this.dependencies;
    // Without an offer there is nothing to compare with, and without a hash and a product id there
    // is nothing to look up. A project from the cart keeps the variant it has.
    if (!offerStore.offer || !virtualProductHash || !tarnwellProductId || mode === EditorMode.EDIT_FROM_CART) return;
    const key = { virtualProductHash, id: variantId ?? undefined };
    const variant = smartStore.getVariantByTarnwellProductId(tarnwellProductId, key);
    if (!variant) return;
    // Hash and id change together, as they name one variant. `tarnwellProductId`, by which the
    // variant was found, stays and serves the next lookup when the offer changes again. If the
    // lookup finds nothing, the old values remain.
    this.virtualProductHash = variant.virtualProductHash;
    this.variantId = variant.id;
  }

  /** Before whatever leads to another project. Tells whether the open one has made room. */
  leaveProject(options: LeavingOptions = {}): Promise<boolean> {
    // The bare name means the imported function, not this method, which is reached through `this`.
    // The same holds for the flows below that share their name with an import.
    return leaveProject(this, options);
  }

  // The flows. All but the first answer whether they succeeded.

  openNewProject = flow(function* (this: EditorStore, variant: Variant) {
    // `openInstead` gets the name of the loading state and a function that makes the generator, so
    // no step of the opening runs before `openInstead` asks for it. `yield*` makes the inner steps
    // part of this flow, so MobX runs each stretch between two yields as an action, and cancelling
    // the flow also ends the inner generator.
    yield* openInstead(this, 'openNewProjectLoadingState', () => openNewProject(this, variant));
  });

  fetchConfigurationOptionsForNewProject = flow(function* (
    this: EditorStore,
    ...request: RequestOf<typeof fetchConfigurationOptions>
  ) {
    // Goes straight to its generator without `openInstead`, as creating, adapting and saving do;
    // just the flows that open a project pass through it.
    return yield* fetchConfigurationOptions(this, ...request);
  });

  createNewProject = flow(function* (this: EditorStore, ...request: RequestOf<typeof createNewProject>) {
    return yield* createNewProject(this, ...request);
  });

  openProjectProposition = flow(function* (this: EditorStore, ...request: RequestOf<typeof openProjectProposition>) {
    return yield* openInstead(this, 'openProjectPropositionLoadingState', () =>
      openProjectProposition(this, ...request),
    );
  });

  openAutoCreationProposition = flow(function* (
    this: EditorStore,
    ...request: RequestOf<typeof openAutoCreationProposition>
  ) {
    return yield* openInstead(this, 'openAutoCreationPropositionLoadingState', () =>
      openAutoCreationProposition(this, ...request),
    );
  });

  openCartProject = flow(function* (this: EditorStore, ...request: RequestOf<typeof openCartProject>) {
    // Opening from the cart reports through the plain `openProjectLoadingState`; there is no state
    // with the cart in its name.
    return yield* openInstead(this, 'openProjectLoadingState', () => openCartProject(this, ...request));
  });

  openLocalProject = flow(function* (this: EditorStore, ...request: RequestOf<typeof openLocalProject>) {
    return yield* openInstead(this, 'openLocalProjectLoadingState', () => openLocalProject(this, ...request));
  });

  /** Fills the project with the chosen photos. */
  adaptProject = flow(function* (this: EditorStore, editorType: EditorType) {
    return yield* adaptProject(this, editorType);
  });

  saveProject = flow(function* (this: EditorStore, editorType: EditorType) {
    return yield* saveProject(this, editorType);
  });

  /** False when the project is gone, and nothing when nobody answers; any other failure is thrown. */
  checkProjectExists = flow(function* (
    this: EditorStore,
    editorType: EditorType,
    projectId: string,
    onMissing: () => void,
  ) {
    const exists = yield* wait(this.getEditorBridge({ editorType }).checkIfProjectExists(projectId));
    // Compared with `false` on purpose: an answer that is missing must not count as a project that
    // is gone.
    if (exists !== false) return exists;
    // The cart asks about its own projects while another one is open.
    if (!this.project || this.project.id === projectId) this.projectWasRemovedOnServer = true;
    // Runs for whichever project was asked about. If A is open and B turns out to be missing, the
    // flag above stays as it was, yet `onMissing` is called and the result is false. With no
    // project open the flag is set as well.
    onMissing();
    return false;
  });

  /** Takes over what the engine has made of the project, or nothing of it when a part can't be read. */
  updateFromJSON(segments: EditorSegments): void {
    const { Presentation, Product, ProductFamily, Project } = this.bridge.viewModels;
    // The former view models are held on to for two uses: to be put back if a new one can't be
    // built, and to be disposed of once all are.
    const { productFamily, product, project, assets, presentation } = this;
    try {
      // Each view model reads the ones before it.
      this.productFamily = new ProductFamily(segments.productFamily);
      // The fields are assigned one by one, since the later constructors get the store and read
      // from it. As the whole method is an action, reactions wait until it ends and don't see a
      // new family beside an old project.
      this.product = new Product(segments.product);
      this.project = new Project(segments.project, this);
      // Segments may come without assets; the current ones then stay. They have to be in place
      // before the presentation is built.
      if (segments.assets) this.replaceAssets(segments.assets);
      this.presentation = new Presentation(segments.presentation, this);
    } catch (error) {
      // If the presentation fails, family, product, project and assets have already been replaced,
      // so all five go back to their former values. The error is passed on, and the lines after
      // this block are skipped, which leaves the former project undisposed and usable.
      Object.assign(this, { productFamily, product, project, assets, presentation });
      throw error;
    }
    // These are the local constants with the former models, not the fields. Disposing of them any
    // earlier would leave the rollback with a project that is already closed.
    project?.dispose();
    presentation?.dispose();
    // Segments without a smart part leave the present configuration as it is.
    if (segments.smart) this.smart.smartConfiguration = new SmartConfiguration(segments.smart);
    this.services.analytics.setCurrentProjectId(this.project.id);
    // Said of another project, it would keep this one from being stored on the device.
    this.projectWasRemovedOnServer = false;
  }

  replaceAssets(assets: NonNullable<EditorSegments['assets']>): void {
    this.assets = new this.bridge.viewModels.Assets(assets, this);
  }

  /** Null when there is nothing to capture. Never rejects: a project without its picture is a project all the same. */
  async captureThumbnail(refreshLocalCopy: boolean): Promise<Thumbnail | null> {
    try {
      // The `await` is needed inside the `try`: if the promise were returned as it is, a rejection
      // would pass by the `catch`. Without a registered view, `&&` gives its null back and nothing
      // is captured.
      return this.viewShotRef && (await captureThumbnail(this.viewShotRef, this.project?.id, refreshLocalCopy));
    } catch (error) {
      this.services.errorTracking.logError(error);
      return null;
    }
  }

  /**
   * One debounced function per store, so all callers share the delay: changes at 0, 500 and 1500
   * ms lead to one picture at about 3500 ms. If the project is closed in the meantime,
   * `viewShotRef` is null and the capture yields nothing. The promise can be dropped because
   * `captureThumbnail` doesn't reject.
   */
  readonly debouncedCaptureThumbnail = debounce((refreshLocalCopy: boolean) => {
    void this.captureThumbnail(refreshLocalCopy);
  }, thumbnailDelay);

  /** Forgets the photos that no slot shows any more. */
  removeUnusedPhotosIfStillExists(): void {
    // Without a presentation nothing tells which photos are in use, and an empty list in its place
    // would make every photo look unused.
    if (this.presentation) this.projectPhotos.removeUnusedDevicePhotos(this.presentation.uniquePhotosUsed);
  }

  // For the upload of the cart's projects. Failures are handed on.

  async uploadPhotoToCloud(
    projectId: string,
    photo: PhotoForUpload,
    overwrite: boolean,
    editorType: EditorType,
  ): Promise<void> {
    await this.getEditorBridge({ editorType }).uploadPhotoToCloud(projectId, photo, { overwrite });
  }

  async getPhotosFromCloudForProject(projectId: string, editorType: EditorType): Promise<readonly RemotePhoto[]> {
    return this.getEditorBridge({ editorType }).getPhotosFromCloudForProject(projectId);
  }

  async getAllSelectedPhotosInProject(
    projectId: string,
    editorType: EditorType,
  ): Promise<readonly SelectedPhotoEntry[]> {
    // The open project answers from its own photos without a request. With no project open the id
    // is undefined, which equals no string, so the bridge is asked.
    if (projectId === this.project?.id) return this.projectPhotos.getActualPhotoIdUuidArrayForSave();
    return this.getEditorBridge({ editorType }).getAllUsedPhotosForProject(projectId);
  }

  /** What single photos have to keep to. Never rejects. */
  async getInstanceConfiguration(projectId: string, editorType: EditorType): Promise<PhotoLimitations> {
    try {
      // The lookup of the bridge, the request and the reading of its answer all stand inside the
      // `try`, so a failure in any of them ends in the default limitations.
      return readPhotoLimitations(await this.getEditorBridge({ editorType }).getInstanceConfiguration(projectId));
    } catch (originalError) {
      const warning = new Error('Unable to fetch the instance configuration.');
      this.services.errorTracking.logWarning(warning, { originalError });
      return defaultPhotoLimitations;
    }
  }

  /** The next `dispose` calls it. */
  addCancellableTask(cancel: () => void): void {
    // Entries aren't removed when their task finishes, so `cancel` must put up with being called
    // afterwards. It must not throw either, because `dispose` would stop there with the project
    // still open.
    this.cancelTasks.push(cancel);
  }

  /** Closes the project. What the store knows of its variant stays: every opening sets that anew. */
  dispose(): void {
    // Read before the project is dropped, so that both log entries carry the same id.
    const projectId = this.project?.id;
    log.v('EditorStore disposed - start', { projectId });
    // The list is exchanged before the callbacks run: a task that one of them adds waits for the
    // next `dispose`, and a nested `dispose` doesn't call the same callbacks twice.
    const cancelTasks = this.cancelTasks;
    this.cancelTasks = [];
    cancelTasks.forEach((cancel) => cancel());

    this.productFamily = null;
    this.product = null;
    this.project?.dispose();
    this.project = null;
    this.presentation?.dispose();
    this.presentation = null;
    this.assets = null;
    // Of the five variant fields this is the one that is emptied. `replaceWithdrawnVariant` gives
    // up without it, so an offer that arrives between two projects changes nothing.
    this.virtualProductHash = null;
    this.viewShotRef = null;
    // These parts drop what they hold of the project but remain the same instances, since the next
    // project uses them again. The image editor, in contrast, is replaced below.
    for (const part of [this.smart, this.projectPhotos, this.slideSelection, this.drag]) part.dispose();
    this.imageActions.dispose();
    this.attributes.dispose();
    this.mode = EditorMode.NEW;
    this.clearImageEditor();
    this.projectWasRemovedOnServer = false;
    this.propositionId = null;
    this.bottomSheetRefs.clear();
    this.slideFocusedIndex = 0;
    this.slideEditorState = null;

    // Besides ending any running state, this clears an error that a failed project left behind,
    // such as the one set by `reportMissingPhotoLimits`.
    this.fetchConfigurationOptionsLoadingState = LoadingState.DONE;
    this.createNewProjectLoadingState = LoadingState.DONE;
    this.openNewProjectLoadingState = LoadingState.DONE;
    this.openProjectLoadingState = LoadingState.DONE;
    this.openLocalProjectLoadingState = LoadingState.DONE;
    this.openProjectPropositionLoadingState = LoadingState.DONE;
    this.openAutoCreationPropositionLoadingState = LoadingState.DONE;
    this.adaptProjectLoadingState = LoadingState.DONE;
    this.saveProjectLoadingState = LoadingState.DONE;

    // Comes after the view models and controllers have been disposed of, so their own clean-up
    // runs before the bridge is told to clear its data.
    this.bridge.clearEditorData();
    this.services.analytics.clearCurrentProjectId();
    log.v('EditorStore disposed - finish', { projectId });
  }
}
