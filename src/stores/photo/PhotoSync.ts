import { makeAutoObservable, observableShallow, runInAction } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { CURRENT_SYNC_VERSION, PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import type { LibraryChange, PhotoAsset, Subscription } from '@/platform/photoLibrary';
import type { AppServices } from '@/services/AppServices';
import { log } from '@/services/errorTracking/log';
import { AsyncQueue } from './AsyncQueue';
import { forEachInSlices } from './forEachInSlices';
import { Photo, PHOTO_ANALYSIS_ALGORITHM_VERSION, type PhotoRecord, PhotoScoreValue } from './Photo';
import { hasScore, leaveOutCloud, PhotoAnalysisUtil } from './PhotoAnalysisUtil';
import type { PhotoPermissions } from './PhotoPermissions';
import { type SyncRun, SyncRuns } from './SyncRuns';
import { updateStoredPhoto } from './updateStoredPhoto';

type PhotoSyncServices = Pick<AppServices, 'mediaLibrary' | 'storage' | 'errorTracking'>;

const locationTask = (photoId: string) => `location@${photoId}`;
const scoreTask = (photoId: string) => `score@${photoId}`;
const backgroundPriority = 1;
const pickedPriority = 2;

/**
 * Mirrors the photo library: one stored record for each photo, enriched step by step. In the foreground only the
 * photos that the person picks are scored; a background run scores all.
 */
export class PhotoSync {
  /** Every photo that the app knows, by its id. Deleted ones leave it at the next start. */
  readonly syncedPhotos: Map<string, Photo>;
  /** Of photos that were deleted since the start. */
  readonly deletedIds = new Set<string>();
  /** Done as soon as the records of all syncs in progress are stored. */
  loadingState: LoadingState = LoadingState.LOADING;
  /** Done once they are enriched as well. */
  syncingState: LoadingState = LoadingState.DONE;
  readonly photosQueue: AsyncQueue;

  private readonly runs = new SyncRuns();
  private subscription: Subscription | undefined;
  /** The last reading of the whole library failed, so that photos may be missing here. */
  private isReadingDue = false;

  constructor(
    readonly services: PhotoSyncServices,
    readonly permissions: Pick<PhotoPermissions, 'isNoneAccessGranted'>,
    readonly isRunningFromBackground = false,
  ) {
    const records = services.storage.getAllPhotos() as PhotoRecord[];
    this.syncedPhotos = new Map(records.map((record) => [record.id, new Photo(record)]));
    this.photosQueue = new AsyncQueue(
      new Map([
        ['updatePhotoLocation', (photoId: string) => this.updatePhotoLocation(photoId)],
        ['updatePhotoScore', (photoId: string) => this.updatePhotoScore(photoId)],
      ]),
    );
    makeAutoObservable<this, 'runs' | 'subscription' | 'isReadingDue'>(
      this,
      {
        services: false,
        permissions: false,
        isRunningFromBackground: false,
        photosQueue: false,
        // Asked for thousands of photos in a row.
        isOnDevice: false,
        runs: false,
        subscription: false,
        isReadingDue: false,
        syncedPhotos: observableShallow,
        deletedIds: observableShallow,
      },
      { autoBind: true },
    );
  }

  /** The map alone doesn't tell: a deleted photo stays in it until the next start. */
  isOnDevice(photoId: string): boolean {
    return this.syncedPhotos.has(photoId) && !this.deletedIds.has(photoId);
  }

  /** These lists are built anew after each change of the map: read them seldom while photos are enriched. */
  get photosWithSyncedLocation(): Photo[] {
    return [...this.syncedPhotos.values()].filter(({ syncLevel }) => syncLevel >= PhotoSyncLevel.LOCATION);
  }

  get fullySyncedPhotos(): Photo[] {
    return [...this.syncedPhotos.values()].filter(
      ({ analysis }) =>
        analysis.score > PhotoScoreValue.UNPROCESSED && analysis.version >= PHOTO_ANALYSIS_ALGORITHM_VERSION,
    );
  }

  /** Called at each grant of access; what it listens to stays single. */
  init(): void {
    if (this.permissions.isNoneAccessGranted) return;
    this.syncUnawaited();
    this.subscription ??= this.services.mediaLibrary.addEventListener((change) => this.followLibrary(change));
  }

  /** For the moments at which the person looks for photos. */
  retryFailedReading(): void {
    if (this.isReadingDue) this.readLibraryAgain();
  }

  /** For whoever asks for it: Android keeps it to itself that a photo came when another one went. */
  readLibraryAgain(): void {
    if (!this.permissions.isNoneAccessGranted) this.syncUnawaited();
  }

  /** For the end of a background run. */
  dispose(): void {
    this.subscription?.remove();
    this.photosQueue.clear();
  }

  /** Of the whole library, or of the given photos only. Ends when they are enriched. */
  async sync(assets?: readonly PhotoAsset[]): Promise<void> {
    this.setStates(LoadingState.LOADING, LoadingState.LOADING);
    const run = this.runs.start(assets ? [] : this.services.storage.getPhotoIds());
    if (!assets) this.isReadingDue = false;
    try {
      if (assets) await this.store(assets, run);
      else await this.storeLibrary(run);
    } catch (error) {
      // The screens go on with the photos that are known already.
      this.services.errorTracking.logError(error);
      if (!assets) this.isReadingDue = true;
    } finally {
      this.runs.end(run);
      // Whoever waits for the photos shall not begin with a part of them.
      if (!this.runs.isAnyRunning) runInAction(() => (this.loadingState = LoadingState.DONE));
    }
    await this.processQueue();
  }

  async updatePhotoLocation(photoId: string): Promise<void> {
    const photo = this.syncedPhotos.get(photoId);
    if (!photo || photo.location) return;
    const [answer] = await PhotoAnalysisUtil.getPhotosExifInformation([photo]);
    if (this.wasEdited(photo)) return this.updatePhotoLocation(photoId);
    if (!answer) return;
    // Also where the details could not be read: they are not asked for again until the photo changes.
    const { location, orientation, isFavorite } = answer;
    this.update(photoId, { location, orientation, isFavorite, syncLevel: PhotoSyncLevel.LOCATION });
  }

  async updatePhotoScore(photoId: string): Promise<void> {
    const photo = this.syncedPhotos.get(photoId);
    if (!photo) return;
    const photos = this.isRunningFromBackground ? await leaveOutCloud([photo], this, this.services.storage) : [photo];
    const [answer] = await PhotoAnalysisUtil.analyzePhotos(photos);
    if (this.wasEdited(photo)) return this.updatePhotoScore(photoId);
    if (!answer || !hasScore(answer)) return;
    const { analysis, analysisDebug } = answer;
    this.update(photoId, { analysis, analysisDebug });
  }

  /** Lets a photo that the person picked be located and scored before all others. */
  async bumpScoreCalculationPriority(photoId: string): Promise<void> {
    const { photosQueue } = this;
    if (photosQueue.setTaskPriority(scoreTask(photoId), pickedPriority)) return;
    if (!this.syncedPhotos.has(photoId)) return;
    photosQueue.removeTaskById(locationTask(photoId));
    photosQueue.enqueue('updatePhotoLocation', photoId, pickedPriority, locationTask(photoId));
    photosQueue.enqueue('updatePhotoScore', photoId, pickedPriority, scoreTask(photoId));
    await this.processQueue();
  }

  /**
   * What was found out about a picture says nothing about the one that has replaced it meanwhile. The task has to ask
   * again by itself: while it runs, the queue takes no other of its id.
   */
  private wasEdited({ id, modificationTime }: Photo): boolean {
    return this.syncedPhotos.get(id)?.modificationTime !== modificationTime;
  }

  private update(photoId: string, findings: Partial<PhotoRecord>): void {
    updateStoredPhoto(photoId, findings, this, this.services.storage, this.isRunningFromBackground);
  }

  private setStates(loading: LoadingState, syncing: LoadingState): void {
    this.loadingState = loading;
    this.syncingState = syncing;
  }

  private async processQueue(): Promise<void> {
    await this.photosQueue.processQueue();
    runInAction(() => (this.syncingState = LoadingState.DONE));
  }

  private followLibrary({ hasIncrementalChanges, ...change }: LibraryChange): void {
    if (!hasIncrementalChanges || this.isReadingDue) return this.syncUnawaited();
    change.deletedAssets?.forEach(({ id }) => {
      this.runs.noteDeleted(id);
      this.deleteRecord(id);
    });
    if (change.insertedAssets?.length) this.syncUnawaited(change.insertedAssets);
    if (change.updatedAssets?.length) this.syncUnawaited(change.updatedAssets);
  }

  private syncUnawaited(assets?: readonly PhotoAsset[]): void {
    this.sync(assets).catch((error) => log.v('The photo sync stopped', { error: String(error) }));
  }

  private async storeLibrary(run: SyncRun): Promise<void> {
    const assets = await this.services.mediaLibrary.loadAllPhotos();
    if (run.isOutdated) return;
    this.runs.noteWholeLibraryRead(run);
    await this.store(assets, run);
    if (run.isOutdated) return;
    assets.forEach(({ id }) => run.unconfirmed.delete(id));
    await forEachInSlices(
      [...run.unconfirmed],
      (id) => {
        // Not when a newer run has found the photo meanwhile.
        if (run.unconfirmed.has(id)) this.deleteRecord(id);
      },
      () => run.isOutdated,
    );
  }

  private store(assets: readonly PhotoAsset[], run: SyncRun): Promise<void> {
    return forEachInSlices(
      assets,
      (asset) => {
        if (run.deleted.has(asset.id)) return;
        this.runs.notePhoto(run, asset.id);
        this.storeAsset(asset);
      },
      () => run.isOutdated,
    );
  }

  private storeAsset(asset: PhotoAsset): void {
    const { id } = asset;
    const stored = this.services.storage.getPhotoById(id) as PhotoRecord | undefined;
    const needsSaving = !stored || isOutOfDate(stored, asset);
    if (needsSaving) {
      // The library's own record as it is: what was found out about an older picture no longer holds.
      const record = { syncLevel: PhotoSyncLevel.BASIC, ...asset };
      this.services.storage.savePhoto(record);
      this.syncedPhotos.set(id, new Photo(record));
    } else if (this.syncedPhotos.get(id)?.modificationTime !== stored.modificationTime) {
      // A background run or another page has stored it first.
      this.syncedPhotos.set(id, new Photo(stored));
    }
    this.deletedIds.delete(id);
    if (needsSaving || (stored.syncLevel ?? PhotoSyncLevel.NONE) <= PhotoSyncLevel.BASIC) {
      this.photosQueue.enqueue('updatePhotoLocation', id, backgroundPriority, locationTask(id));
    }
    if (this.isRunningFromBackground && (needsSaving || needsScoring(stored))) {
      this.photosQueue.enqueue('updatePhotoScore', id, backgroundPriority, scoreTask(id));
    }
  }

  /** Its waiting tasks go too: they would fail to read the photo and store it again. */
  private deleteRecord(photoId: string): void {
    this.services.storage.deletePhotoById(photoId);
    this.deletedIds.add(photoId);
    this.photosQueue.removeTaskById(locationTask(photoId));
    this.photosQueue.removeTaskById(scoreTask(photoId));
  }
}

const isOutOfDate = (stored: PhotoRecord, asset: PhotoAsset): boolean =>
  !stored.syncLevel ||
  stored.modificationTime < asset.modificationTime ||
  (stored.syncVersion ?? 0) < CURRENT_SYNC_VERSION;

const needsScoring = ({ analysis }: PhotoRecord): boolean =>
  (analysis?.score ?? 0) <= PhotoScoreValue.ERROR || (analysis?.version ?? 0) < PHOTO_ANALYSIS_ALGORITHM_VERSION;
