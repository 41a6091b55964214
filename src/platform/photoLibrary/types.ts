export interface PhotoPermissions {
  readonly status: 'undetermined' | 'granted' | 'denied';
  readonly accessPrivileges: 'all' | 'limited' | 'none';
}

export interface PhotoLocation {
  readonly latitude: number;
  readonly longitude: number;
}

/**
 * What the library says of a photo at once. It never carries a location or an analysis: those are read later,
 * photo by photo.
 */
export interface PhotoAsset {
  readonly id: string;
  readonly filename: string;
  /** Address for image views and analysis, which changes only when the photo is edited. `photoUriAt` gives other sizes. */
  readonly uri: string;
  /** As displayed, that is after the turn that the orientation asks for. -1 when unknown. */
  readonly width: number;
  readonly height: number;
  /** Milliseconds since 1970, as `modificationTime`. */
  readonly creationTime: number;
  readonly modificationTime: number;
  readonly albumId: string;
  /** Bytes. Phones don't tell it here. */
  readonly size?: number;
  /** The file holds no whole picture, so that nothing could be printed. Phones don't tell it either. */
  readonly isDamaged?: boolean;
}

export interface PhotoAlbum {
  readonly id: string;
  /** Empty for the album of all photos, which the app names. */
  readonly title: string;
  readonly assetCount: number;
  readonly type: 'album' | 'smartAlbum';
  /** The newest photo. */
  readonly thumbnail: { readonly uri: string };
  /** When that was taken, in milliseconds since 1970. */
  readonly newestTime: number;
}

export interface PageInfo {
  readonly hasNextPage: boolean;
  readonly endCursor?: string;
}

export interface PhotoPage extends PageInfo {
  readonly photos: readonly PhotoAsset[];
}

/** Everything about one photo. Its file is read at `localUri`. */
export interface PhotoInfo {
  readonly uri: string;
  readonly localUri?: string;
  /**
   * Where an iPhone keeps the file, which the app can't open there. Its ending tells the type: an edited photo may have
   * become a JPEG, while its `filename` stays.
   */
  readonly libraryPath?: string;
  readonly width: number;
  readonly height: number;
  /** EXIF code, 1 to 8. */
  readonly orientation?: number;
  readonly exif?: Readonly<Record<string, unknown>>;
  readonly filename: string;
  readonly creationTime: number;
  readonly location?: PhotoLocation;
}

export interface PhotoDetails extends Partial<PhotoLocation> {
  /** EXIF code, 1 to 8. */
  readonly orientation?: number;
  readonly isFavorite?: boolean;
}

export interface LibraryChange {
  /** False when so much changed that the whole library has to be read again; there are no lists then. */
  readonly hasIncrementalChanges: boolean;
  readonly insertedAssets?: readonly PhotoAsset[];
  readonly updatedAssets?: readonly PhotoAsset[];
  readonly deletedAssets?: readonly { readonly id: string }[];
}

export interface Subscription {
  remove(): void;
}

/** The photo library of the device. All readings show only the photos that the person lets the app see. */
export interface PhotoLibrary {
  getPermissions(): Promise<PhotoPermissions>;
  /** The system's question; with limited access its picker of accessible photos. A refusal is final: ask the settings. */
  requestPermissions(): Promise<PhotoPermissions>;
  loadAllPhotos(): Promise<PhotoAsset[]>;
  addEventListener(listener: (change: LibraryChange) => void): Subscription;
  /** Those with photos, in any order. */
  getAlbums(): Promise<PhotoAlbum[]>;
  getPagedPhotos(albumId: string, page: PageInfo): Promise<PhotoPage>;
  /** Fails with "ACCESS_MEDIA_LOCATION" in its message when the system withholds the photo's location. */
  getPhotoInfo(id: string): Promise<PhotoInfo>;
  /** Place, orientation and whether it is a favourite. Fails only when the photo is gone. */
  getPhotoDetails(id: string): Promise<PhotoDetails>;
  /** Whether the device has only a small picture of it, so that whoever opens the photo fetches it over the network. */
  isInCloud(id: string): Promise<boolean>;
}
