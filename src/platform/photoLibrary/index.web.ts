import { deviceLibrary } from '@/platform/simulatedDevice/browserLibrary';
import { photoAddress, photoFolder, thumbnailWidth } from '@/platform/simulatedDevice/photoAddress';
import { photoChooser } from '@/platform/simulatedDevice/photoChooser';
import type { PhotoLibrary } from './types';

export type * from './types';
export { recentAlbumId } from './recentAlbumId';
export { startPhotoWorker as ready } from '@/platform/simulatedDevice/worker/startPhotoWorker';

export const photoLibrary: PhotoLibrary = deviceLibrary;
export const addPhotos: (() => void) | undefined = () => photoChooser.open();

/**
 * The address of the same picture at least `width` pixels wide. Addresses of other pictures stay as they are. There
 * are few sizes, so that a picture that was made for one screen mostly serves the next one as well.
 */
export function photoUriAt(uri: string, width: number): string {
  const size = thumbnailWidth * 2 ** Math.max(0, Math.ceil(Math.log2(width / thumbnailWidth)));
  return uri.startsWith(photoFolder) ? uri.replace(/([?&]w=)\d+/, `$1${size}`) : uri;
}

export const photoUriOf = (id: string): string => photoAddress({ id }, thumbnailWidth);
