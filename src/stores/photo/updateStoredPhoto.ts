import { runInAction } from 'mobx';
import type { AppServices } from '@/services/AppServices';
import { Photo, type PhotoRecord } from './Photo';

export interface SyncedPhotos {
  readonly syncedPhotos: Map<string, Photo>;
}

export type PhotoStorage = Pick<AppServices['storage'], 'getPhotoById' | 'savePhoto'>;

/**
 * Every finding about a photo is stored through here: it is put on the record as it is now, so that findings made
 * at the same time don't undo each other. A photo deleted meanwhile stays deleted.
 */
export function updateStoredPhoto(
  photoId: string,
  findings: Partial<PhotoRecord>,
  { syncedPhotos }: SyncedPhotos,
  storage: PhotoStorage,
  isRunningFromBackground = false,
): void {
  const record = syncedPhotos.get(photoId)?.toStoredJson(findings);
  if (!record || !storage.getPhotoById(photoId)) return;
  storage.savePhoto(record, isRunningFromBackground);
  runInAction(() => syncedPhotos.set(photoId, new Photo(record)));
}
