import { runInAction } from 'mobx';
import type { AppServices } from '@/services/AppServices';
import { Photo, type PhotoRecord } from './Photo';

export interface SyncedPhotos {
  readonly syncedPhotos: Map<string, Photo>;
}

export type PhotoStorage = Pick<AppServices['storage'], 'getPhotoById' | 'savePhoto'>;

/**
 * Every finding about a photo is stored through here: it is put on the record as it is stored now, so that findings
 * made at the same time, also by a background run or another page, don't undo each other. A photo deleted meanwhile
 * stays deleted.
 */
export function storeFindings(
  photoId: string,
  findings: Partial<PhotoRecord>,
  storage: PhotoStorage,
  isRunningFromBackground = false,
): PhotoRecord | undefined {
  const stored = storage.getPhotoById(photoId) as PhotoRecord | undefined;
  if (!stored) return undefined;
  const record = new Photo(stored).toStoredJson(findings);
  storage.savePhoto(record, isRunningFromBackground);
  return record;
}

/** Stores the findings and shows them to those who follow the map. */
export function updateStoredPhoto(
  photoId: string,
  findings: Partial<PhotoRecord>,
  { syncedPhotos }: SyncedPhotos,
  storage: PhotoStorage,
  isRunningFromBackground = false,
): void {
  if (!syncedPhotos.has(photoId)) return;
  const record = storeFindings(photoId, findings, storage, isRunningFromBackground);
  if (record) runInAction(() => syncedPhotos.set(photoId, new Photo(record)));
}
