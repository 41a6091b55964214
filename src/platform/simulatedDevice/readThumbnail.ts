import { openDeviceDatabase } from './deviceDatabase';
import { photoFolder } from './photoAddress';

/**
 * The small picture that is stored for a photo's address, if there is one. The way through the service worker takes
 * longer than the whole analysis of the picture.
 */
export async function readThumbnail(uri: string): Promise<Blob | undefined> {
  if (!uri.startsWith(photoFolder)) return undefined;
  const id = uri.slice(photoFolder.length).replace(/\?.*/, '');
  return (await openDeviceDatabase()).get('thumbnails', id);
}
