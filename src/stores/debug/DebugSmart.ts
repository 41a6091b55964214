/*
 * Keeps an album's photo list, the photos selected for comparison and the options for both.
 * `loadListPhotos` fetches an album and `preparePhotosList` cuts, filters and sorts it, while
 * `selectSmartPhoto` analyses a photo where needed and compares its hash with the main photo's.
 * Two reactions carry a changed option into the list or the border colours, so the setters need
 * only assign and store. Both slow methods note `visit` at their beginning and drop their result
 * if `dispose` has raised it in the meantime.
 */
import { compareStructural, flow, makeAutoObservable, observableRef, reaction } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { AppServices } from '@/services/AppServices';
import { chooseBorderColor, comparePhotos, type SelectedSmartPhoto, type SelectionType } from './comparePhotos';
import {
  DebugSmartSortMode,
  sortMode,
  switches,
  type SwitchName,
  switchNames,
  type ThresholdName,
  thresholdNames,
  thresholds,
} from './options';
import { type SortedPhoto, sortPhotos } from './sortPhotos';

interface ListedPhoto extends SortedPhoto {
  readonly analysis: { readonly score: number; readonly utility: boolean; readonly featureHash?: string };
}

interface ListedAlbum {
  readonly title: string;
  readonly photoIds: readonly string[];
  fetchPhotos(refresh: boolean): Promise<void>;
}

export interface DebugSmartOwner {
  readonly services: Pick<AppServices, 'storage'>;
  readonly photoStore: {
    readonly albums: readonly ListedAlbum[];
    /**
     * May lack ids that an album names; the list leaves those out.
     */
    readonly sync: { readonly syncedPhotos: ReadonlyMap<string, ListedPhoto> };
    loadAlbums(): Promise<void>;
    needsAnalysis(photo: ListedPhoto): boolean;
    /** Analyses the photos that need it, and answers all as they are then. */
    scorePhotos(photos: readonly ListedPhoto[]): Promise<ListedPhoto[]>;
  };
  readonly lifetime: AbortSignal;
}

/**
 * Counts ids before unsynced and utility photos are dropped, so the list can be shorter: 500 ids
 * with one unsynced give 499 photos.
 */
const photosLimit = 500;

/** The smart photo list: what the phone's own analysis says of an album's photos, and how much they look alike. */
export class DebugSmart {
  /** Of the listed one in the photo store's list. */
  albumPosition = 0;
  /** In the order of the list. */
  photoIdsToList: readonly string[] = [];
  isOptionsOpen = false;
  photoListLoadingState: LoadingState = LoadingState.DONE;
  /** Those that are being analysed. */
  readonly processingPhotos = new Set<string>();
  /**
   * By photo id, in the order of selection. Empty as long as there is no `mainPhotoId`.
   */
  readonly selectedSmartPhoto = new Map<string, SelectedSmartPhoto>();
  /** The one that the others are compared with. */
  mainPhotoId: string | undefined = undefined;

  /**
   * These initial values hold only until the constructor has read the storage. The fields carry
   * the names used in `switches` and `thresholds`, through which they are read and written.
   */
  photosLimitOption = switches.photosLimitOption.initial;
  analyzingOption = switches.analyzingOption.initial;
  filterUtilitiesOption = switches.filterUtilitiesOption.initial;
  showScoringOption = switches.showScoringOption.initial;
  markUtilitiesOption = switches.markUtilitiesOption.initial;
  showClassificationOption = switches.showClassificationOption.initial;
  showAnalysisDebugOption = switches.showAnalysisDebugOption.initial;
  showSimilarityOption = switches.showSimilarityOption.initial;
  duplicateThresholdOption = thresholds.duplicateThresholdOption.initial;
  similarityThresholdOption = thresholds.similarityThresholdOption.initial;
  sortModeOption = sortMode.initial;

  /** Counts the visits to the list: what one has begun must not appear in the next. */
  private visit = 0;

  constructor(readonly rootStore: DebugSmartOwner) {
    // The list is always replaced as a whole, so its reference is all that needs watching. The
    // type argument is there because `visit` is private and could not be named in the overrides
    // otherwise.
    makeAutoObservable<this, 'visit'>(
      this,
      { rootStore: false, visit: false, photoIdsToList: observableRef, loadBool: false },
      { autoBind: true },
    );
    // Before the reactions exist, so that the stored options do not set them off.
    this.loadStorageOptions();
    // Each reaction builds a new array every time, which would count as a change by identity.
    // Compared by content, only an option that really differs has an effect. The signal ends both
    // reactions with the app's root store.
    const options = { equals: compareStructural, signal: rootStore.lifetime };
    // Watches the options alone. Newly synced photos or a new selection do not move the list until
    // it is loaded again or one of these options changes.
    reaction(
      () => [this.sortModeOption, this.photosLimitOption, this.filterUtilitiesOption],
      () => this.preparePhotosList(),
      options,
    );
    reaction(
      () => [this.duplicateThresholdOption, this.similarityThresholdOption],
      () => this.changeBordersColor(),
      options,
    );
  }

  /** Of the album with that title, or of the library's first one. */
  loadListPhotos = flow(function* (this: DebugSmart, albumTitle: string) {
    const { visit } = this;
    const { photoStore } = this.rootStore;
    this.photoListLoadingState = LoadingState.LOADING;
    try {
      yield* wait(photoStore.loadAlbums());
      const found = albumTitle ? photoStore.albums.findIndex(({ title }) => title === albumTitle) : -1;
      // An empty or unknown title gives -1, which becomes 0, the first album.
      const position = Math.max(found, 0);
      const album = photoStore.albums[position];
      // With no albums at all the old list stays, and the `finally` still ends the loading state.
      if (!album) return;
      yield* wait(album.fetchPhotos(false));
      if (visit !== this.visit) return;
      this.albumPosition = position;
      this.preparePhotosList();
    } finally {
      // A load from an earlier visit must not end the loading state of the present one.
      if (visit === this.visit) this.photoListLoadingState = LoadingState.DONE;
    }
  });

  preparePhotosList(): void {
    const { albums, sync } = this.rootStore.photoStore;
    const photoIds = albums[this.albumPosition]?.photoIds ?? [];
    // An id without a synced photo gives an empty array, which `flatMap` drops.
    const photos = photoIds
      .slice(0, this.photosLimitOption ? photosLimit : undefined)
      .flatMap((id) => sync.syncedPhotos.get(id) ?? [])
      .filter(({ analysis }) => !this.filterUtilitiesOption || !analysis.utility);
    this.photoIdsToList = sortPhotos(photos, this.sortModeOption, this.selectedSmartPhoto).map(({ id }) => id);
  }

  /**
   * An id that is not synced is ignored. An error of the analysis goes to the caller and leaves
   * the selection as it was.
   */
  selectSmartPhoto = flow(function* (this: DebugSmart, photoId: string, type: SelectionType) {
    const { visit } = this;
    const { photoStore } = this.rootStore;
    const { syncedPhotos } = photoStore.sync;
    const photo = syncedPhotos.get(photoId);
    if (!photo) return;
    if (this.analyzingOption && photoStore.needsAnalysis(photo)) {
      this.processingPhotos.add(photoId);
      try {
        yield* wait(photoStore.scorePhotos([photo]));
      } finally {
        // Also after a failure, or the photo would count as being analysed for good.
        this.processingPhotos.delete(photoId);
      }
      if (visit !== this.visit) return;
    }
    // Set before the hashes are read, so the main photo is compared with itself and gets 1.000 if
    // it has a hash.
    if (type === 'similarityMain') this.mainPhotoId = photoId;
    if (!this.mainPhotoId) return;
    // Read from the map anew, since `photo` was taken before the analysis and may still be without
    // its hash.
    const hashOf = (id: string) => syncedPhotos.get(id)?.analysis.featureHash;
    const entry = comparePhotos({ id: photoId, type }, hashOf(photoId), hashOf(this.mainPhotoId), this);
    this.selectedSmartPhoto.set(photoId, entry);
  });

  changeBordersColor(): void {
    // Changes the entries in place; they are observable through their map. Raising the duplicate
    // threshold from 0.8999 to 0.91 turns a 0.906 from red to yellow.
    for (const entry of this.selectedSmartPhoto.values()) entry.borderColor = chooseBorderColor(entry, this);
  }

  /** Without the main photo there is nothing to compare with. */
  deselectSmartPhoto(photoId: string): void {
    if (photoId === this.mainPhotoId) this.clearSelection();
    else this.selectedSmartPhoto.delete(photoId);
  }

  toggleOptions(): void {
    this.isOptionsOpen = !this.isOptionsOpen;
  }

  isPhotoProcessing(photoId: string): boolean {
    return this.processingPhotos.has(photoId);
  }

  /** Ends a visit to the list. The order by similarity, which is never stored, ends with it. */
  dispose(): void {
    // Loads and analyses still under way now find another number and drop their results.
    this.visit += 1;
    // Must happen here, because the load left behind no longer touches the state.
    this.photoListLoadingState = LoadingState.DONE;
    this.clearSelection();
    this.loadStorageOptions();
  }

  // Options

  loadStorageOptions(): void {
    const { storage } = this.rootStore.services;
    for (const name of switchNames) {
      const { key, initial } = switches[name];
      this[name] = this.loadBool(storage.getDebugValue(key), initial);
    }
    for (const name of thresholdNames) {
      // An empty stored text gives way to the initial value, although an empty threshold counts as
      // 0 until the options are read again.
      this[name] = storage.getDebugValue(thresholds[name].key) || thresholds[name].initial;
    }
    // The text is not checked; `sortPhotos` treats an unknown mode like the one by time.
    this.sortModeOption = (storage.getDebugValue(sortMode.key) as DebugSmartSortMode | undefined) || sortMode.initial;
  }

  loadBool(text: string | undefined, initial: boolean): boolean {
    // Only a switch that was never stored takes its initial value. Any other text than 'true'
    // means off.
    return text === undefined ? initial : text === 'true';
  }

  setPhotosLimitOption(value: boolean): void {
    this.setSwitch('photosLimitOption', value);
  }

  setAnalyzingOption(value: boolean): void {
    this.setSwitch('analyzingOption', value);
  }

  setFilteringUtilitiesOption(value: boolean): void {
    this.setSwitch('filterUtilitiesOption', value);
  }

  setShowScoringOption(value: boolean): void {
    this.setSwitch('showScoringOption', value);
  }

  setMarkUtilitiesOption(value: boolean): void {
    this.setSwitch('markUtilitiesOption', value);
  }

  setShowClassificationOption(value: boolean): void {
    this.setSwitch('showClassificationOption', value);
  }

  setShowAnalysisDebugOption(value: boolean): void {
    this.setSwitch('showAnalysisDebugOption', value);
  }

  setShowSimilarityOption(value: boolean): void {
    this.setSwitch('showSimilarityOption', value);
  }

  setDuplicateThresholdOption(text: string): void {
    this.setThreshold('duplicateThresholdOption', text);
  }

  setSimilarityThresholdOption(text: string): void {
    this.setThreshold('similarityThresholdOption', text);
  }

  setSortModeOption(mode: DebugSmartSortMode): void {
    this.sortModeOption = mode;
    // The order by similarity rests on the selection, which is not stored; after a restart every
    // photo would count as 0.
    if (mode !== DebugSmartSortMode.SIMILARITY) this.rootStore.services.storage.saveDebugValue(sortMode.key, mode);
  }

  private setSwitch(name: SwitchName, value: boolean): void {
    this[name] = value;
    // Writes 'true' or 'false', the form that `loadBool` reads.
    this.rootStore.services.storage.saveDebugValue(switches[name].key, String(value));
  }

  /** Many keyboards offer a comma only. */
  private setThreshold(name: ThresholdName, text: string): void {
    // Replaces the first comma only and checks nothing: '0,91' becomes '0.91', but '0,9,1' becomes
    // '0.9,1', which no similarity exceeds.
    this[name] = text.replace(',', '.');
    this.rootStore.services.storage.saveDebugValue(thresholds[name].key, this[name]);
  }

  private clearSelection(): void {
    // Both go together, since the remaining values would refer to a main photo that is no longer
    // set.
    this.selectedSmartPhoto.clear();
    this.mainPhotoId = undefined;
  }
}
