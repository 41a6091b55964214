import { t } from '@/i18n/t';
import {
  type LibraryChange,
  type PageInfo,
  type PhotoAlbum,
  type PhotoAsset,
  type PhotoInfo,
  type PhotoLibrary,
  photoLibrary,
  type PhotoPage,
  type PhotoPermissions,
  recentAlbumId,
  type Subscription,
} from '@/platform/photoLibrary';

/** The app's door to the photo library of the device, one for each services record. */
export class MediaLibraryService {
  constructor(private readonly library: PhotoLibrary = photoLibrary) {}

  getPermissions(): Promise<PhotoPermissions> {
    return this.library.getPermissions();
  }

  requestPermissions(): Promise<PhotoPermissions> {
    return this.library.requestPermissions();
  }

  loadAllPhotos(): Promise<PhotoAsset[]> {
    return this.library.loadAllPhotos();
  }

  addEventListener(listener: (change: LibraryChange) => void): Subscription {
    return this.library.addEventListener(listener);
  }

  async getAlbums(): Promise<PhotoAlbum[]> {
    const albums = await this.library.getAlbums();
    return albums.map((album) =>
      album.id === recentAlbumId ? { ...album, title: t('photoGallery:recentAlbum.title') } : album,
    );
  }

  getPagedPhotos(albumId: string, pageInfo: PageInfo): Promise<PhotoPage> {
    return this.library.getPagedPhotos(albumId, pageInfo);
  }

  getPhotoInfo(id: string): Promise<PhotoInfo> {
    return this.library.getPhotoInfo(id);
  }
}
