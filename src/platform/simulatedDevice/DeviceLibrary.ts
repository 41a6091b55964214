import { recentAlbumId } from '@/platform/photoLibrary/recentAlbumId';
import { ChangeCollector } from './ChangeCollector';
import {
  firstSettings,
  type LibraryEdit,
  type LibrarySettings,
  type LibraryStorage,
  type PhotoFiles,
  type StoredPhoto,
} from './LibraryStorage';
import { albumTitleOf, photoAddress, thumbnailWidth } from './photoAddress';
import { PhotoIndex } from './PhotoIndex';
import type {
  LibraryChange,
  PageInfo,
  PhotoAlbum,
  PhotoAsset,
  PhotoDetails,
  PhotoInfo,
  PhotoLibrary,
  PhotoPage,
  PhotoPermissions,
  Subscription,
} from '@/platform/photoLibrary/types';

const pageLength = 500;

export type AccessAnswer = 'all' | 'limited' | 'none';

/** The questions that a phone's system asks in dialogs of its own. */
export interface SystemDialogs {
  askForAccess(): Promise<AccessAnswer>;
  /** Answers the ids of the photos that the app may see from now on. */
  pickAccessiblePhotos(current: readonly string[]): Promise<readonly string[]>;
}

const toAsset = (photo: StoredPhoto): PhotoAsset => ({
  id: photo.id,
  filename: photo.filename,
  uri: photoAddress(photo, thumbnailWidth),
  width: photo.width,
  height: photo.height,
  creationTime: photo.creationTime,
  modificationTime: photo.modificationTime,
  albumId: photo.albumId,
  size: photo.size,
  isDamaged: photo.isDamaged,
});

/**
 * A photo library for devices that give none to the app. All records are held in memory and kept by the storage.
 * The first half of the methods is what apps see, the second what the person does with the device.
 */
export class DeviceLibrary implements PhotoLibrary {
  settings = firstSettings;

  private readonly index = new PhotoIndex();
  private readonly listeners = new Set<(change: LibraryChange) => void>();
  private readonly deviceListeners = new Set<() => void>();
  private readonly changes = new ChangeCollector(
    (id) => this.findAsset(id),
    (change) => this.listeners.forEach((listener) => listener(change)),
  );
  private loading: Promise<void> | undefined;
  private nextFailure: Error | undefined;

  constructor(
    private readonly storage: LibraryStorage,
    private readonly dialogs: SystemDialogs,
  ) {}

  async getPermissions(): Promise<PhotoPermissions> {
    await this.load();
    const { status, accessPrivileges } = this.settings;
    return { status, accessPrivileges };
  }

  async requestPermissions(): Promise<PhotoPermissions> {
    await this.load();
    const { status, accessPrivileges, accessibleIds } = this.settings;
    const answer = status === 'undetermined' ? await this.dialogs.askForAccess() : accessPrivileges;
    if (answer === 'limited') await this.setAccess(answer, await this.dialogs.pickAccessiblePhotos(accessibleIds));
    else if (status === 'undetermined') await this.setAccess(answer);
    return this.getPermissions();
  }

  async loadAllPhotos(): Promise<PhotoAsset[]> {
    await this.read();
    return this.index.all().map(toAsset);
  }

  addEventListener(listener: (change: LibraryChange) => void): Subscription {
    this.listeners.add(listener);
    return { remove: () => void this.listeners.delete(listener) };
  }

  async getAlbums(): Promise<PhotoAlbum[]> {
    await this.read();
    const albums = [...this.index.albums()].map(([id, photos]) => toAlbum(id, albumTitleOf(id), 'album', photos));
    return [toAlbum(recentAlbumId, '', 'smartAlbum', this.index.all()), ...albums].filter(
      ({ assetCount }) => assetCount > 0,
    );
  }

  async getPagedPhotos(albumId: string, { endCursor }: PageInfo): Promise<PhotoPage> {
    await this.read();
    const photos = albumId === recentAlbumId ? this.index.all() : (this.index.albums().get(albumId) ?? []);
    const page = PhotoIndex.page(photos, endCursor, pageLength);
    return { ...page, photos: page.photos.map(toAsset) };
  }

  async getPhotoInfo(id: string): Promise<PhotoInfo> {
    const photo = await this.find(id);
    if (this.settings.isLocationWithheld) {
      throw new Error('The app lacks the permission ACCESS_MEDIA_LOCATION, so the original photo cannot be read.');
    }
    const { width, height, orientation, exif, filename, creationTime, location } = photo;
    const addresses = { uri: photoAddress(photo, thumbnailWidth), localUri: photoAddress(photo) };
    return { ...addresses, width, height, orientation, exif, filename, creationTime, location };
  }

  async getPhotoDetails(id: string): Promise<PhotoDetails> {
    const { location, orientation } = await this.find(id);
    return { ...(this.settings.isLocationWithheld ? undefined : location), orientation };
  }

  isInCloud(_id: string): Promise<boolean> {
    return Promise.resolve(false);
  }

  /** Tells every change of the device at once, also of what the app may not see. */
  onDeviceChange(listener: () => void): Subscription {
    this.deviceListeners.add(listener);
    return { remove: () => void this.deviceListeners.delete(listener) };
  }

  /** Every photo of the device, newest first, whatever the app may see. */
  async getDevicePhotos(): Promise<StoredPhoto[]> {
    await this.load();
    return this.index.allOfDevice();
  }

  isAccessible(id: string): boolean {
    return this.settings.accessPrivileges !== 'none' && this.index.isAccessible(id);
  }

  /** Whether the device has the photo, whatever the app may see. */
  has(id: string): boolean {
    return this.index.getAny(id) !== undefined;
  }

  readFile(id: string): Promise<Blob | undefined> {
    return this.storage.readFile(id);
  }

  /** Adds a photo, or replaces the one with the same id. */
  putPhoto(photo: StoredPhoto, files?: PhotoFiles): Promise<void> {
    return this.edit({ put: [photo] }, files);
  }

  /** Adds many photos at once. */
  putPhotos(photos: readonly StoredPhoto[]): Promise<void> {
    return this.edit({ put: photos });
  }

  deletePhotos(ids: readonly string[]): Promise<void> {
    return this.edit({ remove: ids });
  }

  setAccess(accessPrivileges: AccessAnswer, accessibleIds = this.settings.accessibleIds): Promise<void> {
    const status = accessPrivileges === 'none' ? 'denied' : 'granted';
    return this.changeSettings({ status, accessPrivileges, accessibleIds });
  }

  withholdLocation(isLocationWithheld: boolean): Promise<void> {
    return this.changeSettings({ isLocationWithheld });
  }

  /** Forgets the person's answer, as after a new installation of the app. */
  resetAccess(): Promise<void> {
    return this.changeSettings(firstSettings);
  }

  /** The next reading of photos or albums fails, so that the app's answer to it can be seen. */
  failNextRead(message = 'The photo library did not answer.'): void {
    this.nextFailure = new Error(message);
  }

  load(): Promise<void> {
    this.loading ??= this.readStorage().catch((error: unknown) => {
      // The next call tries again.
      this.loading = undefined;
      throw error;
    });
    return this.loading;
  }

  private async readStorage(): Promise<void> {
    const { photos, settings } = await this.storage.load();
    photos.forEach((photo) => this.index.put(photo));
    this.applySettings(settings ?? firstSettings);
    this.storage.onForeignEdit((edit) => this.apply(edit));
  }

  private async edit(edit: LibraryEdit, files?: PhotoFiles): Promise<void> {
    await this.load();
    await this.storage.write(edit, files);
    this.apply(edit);
  }

  /** Holds before it is kept: the app looks at its access as soon as the person comes back to it. */
  private async changeSettings(change: Partial<LibrarySettings>): Promise<void> {
    await this.load();
    const settings = { ...this.settings, ...change };
    this.apply({ settings });
    await this.storage.write({ settings });
  }

  private apply({ put = [], remove = [], settings }: LibraryEdit): void {
    for (const photo of put) {
      const kind = this.index.getAny(photo.id) ? 'updated' : 'inserted';
      this.index.put(photo);
      if (this.isAccessible(photo.id)) this.changes.add(photo.id, kind);
    }
    for (const id of remove) {
      if (this.isAccessible(id)) this.changes.add(id, 'deleted');
      this.index.remove(id);
    }
    // Lists of thousands of photos take listeners longer than a new reading.
    if (put.length + remove.length > pageLength) this.changes.addWhole();
    if (settings) {
      this.applySettings(settings);
      this.changes.addWhole();
    }
    this.deviceListeners.forEach((listener) => listener());
  }

  private applySettings(settings: LibrarySettings): void {
    this.settings = settings;
    const { accessPrivileges, accessibleIds } = settings;
    this.index.restrictTo(accessPrivileges === 'all' ? undefined : accessPrivileges === 'limited' ? accessibleIds : []);
  }

  private async read(): Promise<void> {
    await this.load();
    const failure = this.nextFailure;
    this.nextFailure = undefined;
    if (failure) throw failure;
  }

  private async find(id: string): Promise<StoredPhoto> {
    await this.load();
    const photo = this.index.get(id);
    if (!photo) throw new Error(`The photo library has no photo "${id}".`);
    return photo;
  }

  private findAsset(id: string): PhotoAsset | undefined {
    const photo = this.index.get(id);
    return photo && toAsset(photo);
  }
}

function toAlbum(id: string, title: string, type: PhotoAlbum['type'], photos: readonly StoredPhoto[]): PhotoAlbum {
  const [newest] = photos;
  const thumbnail = { uri: newest ? photoAddress(newest, thumbnailWidth) : '' };
  return { id, title, assetCount: photos.length, type, thumbnail, newestTime: newest?.creationTime ?? 0 };
}
