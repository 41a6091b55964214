import { flow, makeAutoObservable } from 'mobx';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { EditorType } from '@/common/EditorType';
import { isAnotherPhoto } from '@/common/isAnotherPhoto';
import { isReshaped } from '@/common/isReshaped';
import { LoadingState } from '@/common/LoadingState';
import type { OfferProductGroup } from '@/common/OfferProductGroup';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import { tryAgainLater } from '@/common/tryAgainLater';
import { wait } from '@/common/wait';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { PhotoForUpload } from '@/engine/operations/processes/YolUploadPhotos';
import type { PhotoInfo } from '@/platform/photoLibrary';
import { HttpUtil } from '@/services/api/HttpUtil';
import type { AppServices } from '@/services/AppServices';
import { describePhoto } from './describePhoto';
import { ForegroundUploadStatus } from './ForegroundUploadStatus';
import { PhotoUploadError } from './PhotoUploadError';
import { ProjectSender } from './ProjectSender';
import { ProjectUpload } from './ProjectUpload';
import { AsyncParallelItemsProcessing } from './queue/AsyncParallelItemsProcessing';
import { UploadErrorHandler } from './UploadErrorHandler';
import { UploadErrorReason } from './UploadErrorReason';

interface ProjectReference {
  readonly id: string;
  readonly editorType: EditorType;
}

export interface PhotoUploadRequest {
  readonly project: ProjectReference;
  readonly photo: PhotoForUpload;
  readonly policy: { readonly overwrite: boolean };
}

/** An order of the cart, as far as its photos matter. */
interface UploadOrder {
  readonly id: number;
  readonly uuid: string;
  readonly name: string;
  readonly thumbnail: string;
  readonly isOrderable: boolean;
  readonly virtualProductHash: string;
  readonly tarnwellProductId: string;
  readonly productGroup: OfferProductGroup;
  readonly editorProductGroup: OfferProductGroup;
}

/** What the upload asks of the other stores. */
export interface UploadStoreDependencies {
  /** Resolves when the lab has the photo. */
  uploadPhotoData(request: PhotoUploadRequest): Promise<void>;
  getUploadedPhotosForProject(project: ProjectReference): Promise<readonly { readonly id: string }[]>;
  getAllSelectedPhotosUsedInProject(project: ProjectReference): Promise<readonly SelectedPhotoEntry[]>;
  /** Never rejects. */
  getPhotoLimitations(project: ProjectReference): Promise<PhotoLimitations>;
  readonly cartStore: {
    readonly selectedOrders: readonly UploadOrder[];
    readonly markProjectAsUploadedLoadingState: LoadingState;
    getOrderById(id: number): UploadOrder | undefined;
    markProjectAsUploaded(uuid: string): Promise<boolean>;
  };
  readonly myProjectsStore: { readonly projectsAddedToCart: readonly string[] };
}

interface PhotoSource {
  /** Text when the system withholds the photo, because the app may not read where it was taken. */
  getPhotoInfo(photoId: string): Promise<PhotoInfo | string | null>;
}

const { UPLOADING, DONE, ERROR, PAUSED } = ForegroundUploadStatus;
const tags = [AnalyticsEventTag.CART, AnalyticsEventTag.UPLOAD];
/** Before the next pass after one that nobody answered, in milliseconds. */
const repetitionPause = 15_000;

/** After it was ordered: only in the project can it get a new crop. Here, Android may give width and height in turn. */
const wasCropped = (ordered: SelectedPhotoEntry['photo'], { width, height }: PhotoInfo): boolean =>
  isReshaped(ordered, { width, height }) && isReshaped(ordered, { width: height, height: width });

const refer = (id: string): ProjectReference => ({ id, editorType: EditorType.YOL });

const sum = (uploads: readonly ProjectUpload[], count: (upload: ProjectUpload) => number): number =>
  uploads.reduce((total, upload) => total + count(upload), 0);

/** Sends the photos of the cart's projects to the lab. */
export class UploadStore {
  projectUploads: ProjectUpload[] = [];
  initForegroundUploadLoadingState: LoadingState = LoadingState.LOADING;
  /** For uploads that nobody waits for. One at a time, and a failed one once more after half a minute at least. */
  private readonly backgroundQueue: AsyncParallelItemsProcessing<PhotoUploadRequest>;
  private readonly sender = new ProjectSender(this);
  private isSending = false;
  private run: { cancel: () => void } | null = null;
  private callOffRepetition: (() => void) | undefined;

  constructor(
    readonly services: Pick<AppServices, 'errorTracking' | 'analytics'>,
    readonly photoStore: PhotoSource,
    readonly dependencies: UploadStoreDependencies,
  ) {
    this.backgroundQueue = new AsyncParallelItemsProcessing(
      services.errorTracking,
      {
        processItemFn: (request) => dependencies.uploadPhotoData(request),
        calculateDelayBetweenNextAttempts: ({ attemptCounter }) => attemptCounter ** 2 * 30_000,
      },
      { maxAttemptsAmount: 2, maxParallel: 1 },
    );
    makeAutoObservable<this, 'backgroundQueue' | 'sender' | 'isSending' | 'run' | 'callOffRepetition'>(
      this,
      {
        services: false,
        photoStore: false,
        dependencies: false,
        backgroundQueue: false,
        sender: false,
        isSending: false,
        run: false,
        callOffRepetition: false,
        isStarted: false,
        startForegroundUpload: false,
      },
      { autoBind: true },
    );
  }

  /** Those whose orders are selected in the cart. */
  get projectUploadsForCartSelection(): readonly ProjectUpload[] {
    const orders = new Set(this.dependencies.cartStore.selectedOrders.map(({ id }) => id));
    return this.projectUploads.filter(({ orderId }) => orders.has(orderId));
  }

  get foregroundUploadStatus(): ForegroundUploadStatus {
    const statuses = this.projectUploadsForCartSelection.map(({ status }) => status);
    return [ERROR, PAUSED, UPLOADING].find((status) => statuses.includes(status)) ?? DONE;
  }

  /** The cart got it from another device or page after the start. The shop would refuse the whole cart. */
  get isProjectMissing(): boolean {
    if (this.initForegroundUploadLoadingState !== LoadingState.DONE) return false;
    const known = new Set(this.projectUploads.map(({ projectId }) => projectId));
    return this.dependencies.cartStore.selectedOrders.some(({ uuid, isOrderable }) => !isOrderable && !known.has(uuid));
  }

  /** Also counts those that were sent earlier. */
  get amountOfPhotosToUpload(): number {
    return sum(this.projectUploadsForCartSelection, ({ numberOfPhotos }) => numberOfPhotos);
  }

  get amountOfUploadedPhotos(): number {
    return sum(this.projectUploadsForCartSelection, ({ uploadedPhotos }) => uploadedPhotos);
  }

  /** "34%" */
  get uploadProgress(): string {
    const { amountOfUploadedPhotos, amountOfPhotosToUpload } = this;
    return `${amountOfPhotosToUpload ? Math.ceil((amountOfUploadedPhotos * 100) / amountOfPhotosToUpload) : 100}%`;
  }

  /**
   * Ends the start before it, whose late answers would set back the list. A repetition goes on only with what nobody has
   * answered. Never fails.
   */
  async startForegroundUpload(isRepetition = false): Promise<void> {
    this.callOffRepetition?.();
    this.run?.cancel();
    const run = (this.run = this.prepareAndSend(isRepetition));
    // Ended by a later start, or by leaving.
    await run.catch(() => undefined);
  }

  /** Until the checkout is left. */
  get isStarted(): boolean {
    return this.run !== null;
  }

  /** For whoever leaves the checkout. The photo on its way still arrives. */
  endForegroundUpload(): void {
    this.run?.cancel();
    this.run = null;
    this.waitForCustomer();
  }

  private prepareAndSend = flow(function* (this: UploadStore, isRepetition: boolean) {
    const isPrepared = isRepetition && this.initForegroundUploadLoadingState === LoadingState.DONE;
    const isAnswered = isPrepared || (yield* wait(this.initForegroundUpload(isRepetition)));
    yield* wait(this.resumeUpload(isRepetition));
    if (!isAnswered) this.repeatLater();
  });

  private repeatLater(): void {
    this.callOffRepetition = tryAgainLater(() => void this.startForegroundUpload(true), repetitionPause, 0);
  }

  /** Finds out which photos the lab still needs. False when nobody has answered. */
  initForegroundUpload = flow(function* (this: UploadStore, isRepetition = false) {
    const { cartStore, myProjectsStore } = this.dependencies;
    if (!isRepetition) this.initForegroundUploadLoadingState = LoadingState.LOADING;
    this.projectUploads.splice(0);
    this.sender.forgetArrivals();
    const { errorTracking } = this.services;
    const selected = new Set(cartStore.selectedOrders.map(({ uuid }) => uuid));
    // Also what another device or page put into the cart without sending its photos: the shop would refuse the order.
    const unfinished = cartStore.selectedOrders.filter(({ isOrderable }) => !isOrderable).map(({ uuid }) => uuid);
    const projectIds = [...new Set([...myProjectsStore.projectsAddedToCart, ...unfinished])];
    const additions = projectIds.map((id) => this.addProjectToUpload(id));
    /** What is not ordered now must not hold up the rest. */
    const prepare = (addition: Promise<void>, index: number) =>
      addition.catch((error: unknown) => {
        if (selected.has(projectIds[index]!)) throw error;
        if (!isRepetition) UploadErrorHandler.report(error, errorTracking);
      });
    try {
      yield* wait(Promise.all(additions.map(prepare)));
      for (const order of cartStore.selectedOrders) this.updateProjectUploadsWithOrder(order);
      this.initForegroundUploadLoadingState = LoadingState.DONE;
      return true;
    } catch (error) {
      this.initForegroundUploadLoadingState = LoadingState.ERROR;
      UploadErrorHandler.report(error, this.services.errorTracking);
      return !HttpUtil.isUnanswered(HttpUtil.getProblemFromError(error));
    } finally {
      // A late one would set back the list of the next start.
      for (const addition of additions) addition.cancel();
    }
  });

  addProjectToUpload = flow(function* (this: UploadStore, projectId: string) {
    const { dependencies } = this;
    const project = refer(projectId);
    const usedPhotos = yield* wait(dependencies.getAllSelectedPhotosUsedInProject(project));
    const uploaded = new Set((yield* wait(dependencies.getUploadedPhotosForProject(project))).map(({ id }) => id));
    const values = {
      projectId,
      photosToUpload: usedPhotos.filter(({ photoUuid }) => !uploaded.has(photoUuid)),
      numberOfPhotos: usedPhotos.length,
      status: DONE,
      photoLimitations: yield* wait(dependencies.getPhotoLimitations(project)),
    };
    const known = this.projectUploads.find((upload) => upload.projectId === projectId);
    if (known) known.updateFromJson(values);
    else this.projectUploads.push(new ProjectUpload(values));
  });

  updateProjectUploadsWithOrder({ id, uuid, name, thumbnail, isOrderable, virtualProductHash }: UploadOrder): void {
    const upload = this.projectUploads.find(({ projectId }) => projectId === uuid);
    const needToBeMarkedAsUploaded = !isOrderable;
    if (upload) Object.assign(upload, { orderId: id, name, thumbnail, needToBeMarkedAsUploaded, virtualProductHash });
  }

  resumeUpload = flow(function* (this: UploadStore, isRepetition = false) {
    if (this.foregroundUploadStatus === UPLOADING) return;
    this.callOffRepetition?.();
    let uploads = this.projectUploadsForCartSelection;
    if (isRepetition) {
      uploads = uploads.filter(({ isDue }) => isDue);
    } else {
      this.services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Photo upload resumed', {
        projectCount: uploads.length,
        photosCount: sum(uploads, ({ numberOfPhotos }) => numberOfPhotos),
        photosToUploadCount: sum(uploads, ({ photosToUpload }) => photosToUpload.length),
      });
    }
    // Also those that wait for their turn: they must not look sent.
    for (const upload of uploads) {
      upload.problem = undefined;
      upload.isDue = false;
      const isComplete = !upload.photosToUpload.length && !upload.needToBeMarkedAsUploaded;
      if (upload.status !== DONE || !isComplete) upload.status = UPLOADING;
    }
    // Whoever sends already, like after a short pause, comes to them.
    if (this.isSending) return;
    this.isSending = true;
    try {
      let next: ProjectUpload | undefined;
      while ((next = this.projectUploadsForCartSelection.find(({ status }) => status === UPLOADING))) {
        yield* this.sender.send(next, isRepetition);
      }
    } finally {
      this.isSending = false;
    }
    if (this.projectUploadsForCartSelection.some(({ isDue }) => isDue)) this.repeatLater();
  });

  /** The photo on its way still arrives. */
  pauseUpload(): void {
    this.services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Photo upload paused');
    this.waitForCustomer();
  }

  private waitForCustomer(): void {
    this.callOffRepetition?.();
    for (const upload of this.projectUploads) upload.isDue = false;
    this.holdUploads();
  }

  async getPhotoForUpload(entry: SelectedPhotoEntry): Promise<PhotoForUpload> {
    const photoId = 'photo' in entry ? entry.photo?.id : entry.photoId;
    const photo = photoId ? await this.photoStore.getPhotoInfo(photoId) : null;
    if (typeof photo === 'string') {
      throw new PhotoUploadError(UploadErrorReason.ACCESS_MEDIA_LOCATION_NOT_GRANTED);
    }
    if (!photo || isAnotherPhoto(entry.photo, photo)) {
      throw new PhotoUploadError(UploadErrorReason.COULD_NOT_GET_ASSET_INFO);
    }
    if (wasCropped(entry.photo, photo)) {
      throw new PhotoUploadError(UploadErrorReason.PHOTO_RESHAPED, { photoUri: photo.uri });
    }
    return describePhoto(photo, entry).catch((error: unknown) => {
      if (error instanceof PhotoUploadError) throw error;
      // Phones fail at files that they can't read.
      const details = { photoUri: photo.uri, originalError: error };
      throw new PhotoUploadError(UploadErrorReason.CANNOT_UPLOAD_TO_CLOUD, details);
    });
  }

  getProjectUploadByProjectId(projectId: string) {
    const upload = this.projectUploads.find((candidate) => candidate.projectId === projectId);
    const order = upload && this.dependencies.cartStore.getOrderById(upload.orderId);
    if (!order) return undefined;
    const { tarnwellProductId, productGroup, editorProductGroup } = order;
    return { upload, tarnwellProductId, productGroup, editorProductGroup };
  }

  // In the background

  async addPhotosFromProjectToBGUpload(projectId: string): Promise<void> {
    const { dependencies, services } = this;
    const project = refer(projectId);
    try {
      const usedPhotos = await dependencies.getAllSelectedPhotosUsedInProject(project);
      const uploaded = new Set((await dependencies.getUploadedPhotosForProject(project)).map(({ id }) => id));
      const requests: PhotoUploadRequest[] = [];
      for (const entry of usedPhotos.filter(({ photoUuid }) => !uploaded.has(photoUuid))) {
        // The checkout tells of photos that can't be sent.
        const photo = await this.getPhotoForUpload(entry).catch(() => null);
        if (photo) requests.push({ project, photo, policy: { overwrite: false } });
      }
      this.backgroundQueue.addItems(requests);
    } catch (error) {
      const details = { extraData: `projectId: ${projectId}`, className: 'BackgroundPhotoUploader' };
      services.errorTracking.logWarning(error, details);
    }
  }

  async stopBGUploadAndWaitTillCurrentTaskFinished(): Promise<void> {
    this.backgroundQueue.removeItems(() => true);
    await this.backgroundQueue.getCompleteAllPromise();
  }

  removeAllProjectPhotosFromBGUpload(projectId: string): void {
    this.backgroundQueue.removeItems(({ project }) => project.id === projectId);
  }

  removeSpecificProjectPhotosFromBGUpload(projectId: string, photos: readonly { readonly id: string }[]): void {
    const unwanted = new Set(photos.map(({ id }) => id));
    this.backgroundQueue.removeItems(({ project, photo }) => project.id === projectId && unwanted.has(photo.id));
  }

  /** What is waiting for its turn is not sent before somebody continues. */
  holdUploads(): void {
    for (const upload of this.projectUploadsForCartSelection) if (upload.status === UPLOADING) upload.status = PAUSED;
  }
}
