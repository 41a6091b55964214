import { flow, makeAutoObservable, observableRef, observableShallow, reaction } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { PhotoInfo, Subscription } from '@/platform/photoLibrary';
import type { AppServices } from '@/services/AppServices';
import { Album } from './Album';
import { locatePhotos, scorePhotos } from './enrichPhotos';
import type { Photo } from './Photo';
import { getPhotoDetails, needsAnalysis } from './PhotoAnalysisUtil';
import { type PhotoLimitations, PhotoLimitationsUtil } from './PhotoLimitationsUtil';
import { PhotoPermissions } from './PhotoPermissions';
import { PhotoSelection } from './PhotoSelection';
import { PhotoSync } from './PhotoSync';
import { VirtualAlbum, VirtualAlbumIds } from './VirtualAlbum';

export const PhotoErrorMessages = { ACCESS_MEDIA_LOCATION: 'Missing ACCESS_MEDIA_LOCATION permission' } as const;

export interface PhotoStoreOwner {
  readonly services: Pick<AppServices, 'mediaLibrary' | 'photoAnalyser' | 'storage' | 'errorTracking'>;
  /** Ends the watcher, and with it what `sync` listens to. */
  readonly lifetime: AbortSignal;
}

const virtualIds: readonly string[] = Object.values(VirtualAlbumIds);

/** The phone's photos: access, albums, the mirror of the library, and what is chosen for the open project. */
export class PhotoStore {
  readonly services: PhotoStoreOwner['services'];
  readonly permissions: PhotoPermissions;
  readonly selection: PhotoSelection;
  readonly sync: PhotoSync;

  albums: Album[] = [];
  virtualAlbums: VirtualAlbum[] = [];
  /** Loading until the first load has ended; never again after that. */
  albumsLoadingState: LoadingState = LoadingState.LOADING;
  getPhotoLimitations = (): PhotoLimitations => PhotoLimitationsUtil.defaultPhotoLimitations;

  /** Counts the changes of the stored flag, so that screens follow it. */
  private tutorialChanges = 0;
  /** Notes changes of the library, from the first reading of the albums on. */
  private albumWatch: Subscription | undefined;
  /** The library, or the access to it, has changed since the albums were read: their covers may be gone. */
  private areAlbumsOutdated = false;

  constructor({ services, lifetime }: PhotoStoreOwner) {
    this.services = services;
    this.permissions = new PhotoPermissions(services);
    this.selection = new PhotoSelection(this);
    this.sync = new PhotoSync(services, this.permissions);
    makeAutoObservable<this, 'albumWatch' | 'areAlbumsOutdated'>(
      this,
      {
        services: false,
        albumWatch: false,
        areAlbumsOutdated: false,
        permissions: false,
        selection: false,
        sync: false,
        albums: observableShallow,
        virtualAlbums: observableShallow,
        getPhotoLimitations: observableRef,
        // Computed values would be kept, but the stored flag can change elsewhere.
        shouldShowGalleryTutorial: false,
        getAlbumById: false,
      },
      { autoBind: true },
    );

    const { permissions, selection, sync } = this;
    reaction(
      () => permissions.accessPrivileges,
      () => {
        // The system's settings give access to other photos without a word of them.
        this.areAlbumsOutdated = true;
        sync.init();
      },
      { fireImmediately: true, signal: lifetime },
    );
    // A project made of photos that are gone would begin with empty places.
    reaction(
      () => sync.deletedIds.size,
      () => {
        const lostIds = selection.selectedPhotoIds.filter((id) => sync.deletedIds.has(id));
        new Set(lostIds).forEach((id) => selection.unselectPhoto(id));
      },
      { signal: lifetime },
    );
    lifetime.addEventListener('abort', () => {
      sync.dispose();
      this.albumWatch?.remove();
    });
  }

  /** Installs the limits that single photos have to keep to in the open project. */
  setupPhotoLimitationsGetter(getter: () => PhotoLimitations): void {
    this.getPhotoLimitations = getter;
  }

  isPhotoSelectable(photo: Photo): boolean {
    return PhotoLimitationsUtil.isPhotoSelectable(this.getPhotoLimitations(), photo);
  }

  needsAnalysis(photo: Photo): boolean {
    return needsAnalysis(photo);
  }

  locatePhotos(photos: readonly Photo[]): Promise<Photo[]> {
    return locatePhotos(photos, this.sync, this.services.storage);
  }

  scorePhotos(photos: readonly Photo[]): Promise<Photo[]> {
    return scorePhotos(photos, this.sync, this.services.storage);
  }

  /** Shows the permission screen, at most once in 30 days. */
  async initAfterNavigation(): Promise<void> {
    await this.permissions.initAfterNavigation();
  }

  get shouldShowGalleryTutorial(): boolean {
    return this.tutorialChanges >= 0 && !this.services.storage.getIsGalleryTutorialAlreadySeen();
  }

  setTutorialAsAlreadySeen(): void {
    this.services.storage.saveIsGalleryTutorialAlreadySeen();
    this.tutorialChanges += 1;
  }

  createVirtualAlbum(id: string, photoIds: readonly string[]): void {
    const album = new VirtualAlbum(id, photoIds, this.sync.deletedIds);
    const index = this.virtualAlbums.findIndex((other) => other.id === id);
    if (index < 0) this.virtualAlbums.push(album);
    else this.virtualAlbums[index] = album;
  }

  deleteVirtualAlbums(): void {
    this.virtualAlbums = [];
  }

  getAlbumById(id: string): Album | VirtualAlbum | undefined {
    const albums: readonly (Album | VirtualAlbum)[] = virtualIds.includes(id) ? this.virtualAlbums : this.albums;
    return albums.find((album) => album.id === id);
  }

  /** Shows the permission screen when there is no access at all. Albums are kept until the library changes, or `force` is set. */
  loadAlbums = flow(function* (this: PhotoStore, force = false) {
    try {
      yield* wait(this.permissions.showPhotoPermissionPopupIfNeeded());
      this.sync.retryFailedReading();
      if (this.albums.length === 0 || this.areAlbumsOutdated || force) yield* wait(this.readAlbums());
    } catch (error) {
      this.services.errorTracking.logError(error);
    }
    this.albumsLoadingState = LoadingState.DONE;
  });

  /** Reads all anew, also the photos' records. */
  refreshAlbums(): Promise<void> {
    this.sync.readLibraryAgain();
    return this.readAlbums();
  }

  private readonly readAlbums = flow(function* (this: PhotoStore) {
    try {
      yield* wait(this.permissions.getPermissions());
      this.sync.retryFailedReading();
      if (!this.permissions.isNoneAccessGranted) {
        const { mediaLibrary } = this.services;
        this.albumWatch ??= mediaLibrary.addEventListener(() => (this.areAlbumsOutdated = true));
        this.areAlbumsOutdated = false;
        const albums = yield* wait(mediaLibrary.getAlbums());
        this.albums = albums.map((album) => new Album(album, this.services, () => this.sync.readLibraryAgain()));
      }
    } catch (error) {
      // The albums loaded before stay, until the next visit.
      this.areAlbumsOutdated = true;
      this.services.errorTracking.logError(error);
    }
    // A copy: the selection shrinks on the way.
    for (const photoId of new Set(this.selection.selectedPhotoIds)) {
      try {
        yield* wait(getPhotoDetails(photoId));
      } catch {
        this.selection.unselectPhoto(photoId);
      }
    }
  });

  /** All about one photo, a text when the system withholds the place it was taken at, or null. */
  async getPhotoInfo(id: string): Promise<PhotoInfo | typeof PhotoErrorMessages.ACCESS_MEDIA_LOCATION | null> {
    try {
      return await this.services.mediaLibrary.getPhotoInfo(id);
    } catch (error) {
      if (error instanceof Error && error.message.includes('ACCESS_MEDIA_LOCATION')) {
        return PhotoErrorMessages.ACCESS_MEDIA_LOCATION;
      }
      this.services.errorTracking.logError(error);
      return null;
    }
  }
}
