import { deviceLibrary } from '@/platform/simulatedDevice/browserLibrary';
import { photoAddress, photoFolder, thumbnailWidth } from '@/platform/simulatedDevice/photoAddress';
import type { PhotoLibrary } from './types';

export type * from './types';
export { recentAlbumId } from './recentAlbumId';
export { startPhotoWorker as ready } from '@/platform/simulatedDevice/worker/startPhotoWorker';

export const photoLibrary: PhotoLibrary = deviceLibrary;

/** The address of the same picture at least `width` pixels wide. Addresses of other pictures stay as they are. */
export const photoUriAt = (uri: string, width: number): string =>
  uri.startsWith(photoFolder) ? uri.replace(/([?&]w=)\d+/, `$1${Math.ceil(width)}`) : uri;

export const photoUriOf = (id: string): string => photoAddress({ id }, thumbnailWidth);
