import type { PhotoAsset } from '@/platform/photoLibrary';
import type { StoredPhoto } from '@/platform/simulatedDevice/LibraryStorage';
import { albumIdOf, photoAddress } from '@/platform/simulatedDevice/photoAddress';

/** Photos for tests, the first one the newest. */
export const storedPhoto = (id: string, changes: Partial<StoredPhoto> = {}): StoredPhoto => ({
  id,
  filename: `${id}.jpg`,
  albumId: albumIdOf('Holiday'),
  width: 4000,
  height: 3000,
  creationTime: 1_700_000_000_000 - Number(id) * 1000,
  modificationTime: 1000,
  size: 2_000_000,
  ...changes,
});

export const asset = (id: string, changes: Partial<PhotoAsset> = {}): PhotoAsset => {
  const { filename, albumId, width, height, creationTime, modificationTime, size } = storedPhoto(id);
  const uri = photoAddress({ id }, 256);
  return { id, filename, albumId, width, height, creationTime, modificationTime, size, uri, ...changes };
};
