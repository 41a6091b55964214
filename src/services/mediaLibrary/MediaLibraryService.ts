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

  /** The album of all photos, then the others: those that photos came into last are wanted most. */
  async getAlbums(): Promise<PhotoAlbum[]> {
    const albums = await this.library.getAlbums();
    const recent = albums.find(({ id }) => id === recentAlbumId);
    const others = albums.filter((album) => album !== recent).sort((a, b) => b.newestTime - a.newestTime);
    return recent ? [{ ...recent, title: t('photoGallery:recentAlbum.title') }, ...others] : others;
  }

  getPagedPhotos(albumId: string, pageInfo: PageInfo): Promise<PhotoPage> {
    return this.library.getPagedPhotos(albumId, pageInfo);
  }

  getPhotoInfo(id: string): Promise<PhotoInfo> {
    return this.library.getPhotoInfo(id);
  }
}
