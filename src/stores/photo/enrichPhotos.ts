import { PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import type { Photo } from './Photo';
import { PhotoAnalysisUtil } from './PhotoAnalysisUtil';
import { type PhotoStorage, type SyncedPhotos, updateStoredPhoto } from './updateStoredPhoto';

/** Between two batches other work gets its turn. */
const analysisBatch = 120;

const readAgain = (photos: readonly Photo[], { syncedPhotos }: SyncedPhotos): Photo[] =>
  photos.map((photo) => syncedPhotos.get(photo.id) ?? photo);

/** Asks for the places at which photos were taken, at most once for each. Answers the same photos as they are now. */
export async function locatePhotos(
  photos: readonly Photo[],
  sync: SyncedPhotos,
  storage: PhotoStorage,
): Promise<Photo[]> {
  const unknown = photos.filter(({ syncLevel }) => syncLevel < PhotoSyncLevel.LOCATION);
  for (const { id, location, orientation } of await PhotoAnalysisUtil.getPhotosExifInformation(unknown)) {
    updateStoredPhoto(id, { location, orientation, syncLevel: PhotoSyncLevel.LOCATION }, sync, storage);
  }
  return readAgain(photos, sync);
}

/** Scores the photos that have no current score. Answers the same photos as they are now. */
export async function scorePhotos(
  photos: readonly Photo[],
  sync: SyncedPhotos,
  storage: PhotoStorage,
): Promise<Photo[]> {
  for (let start = 0; start < photos.length; start += analysisBatch) {
    await PhotoAnalysisUtil.analyzeAndSavePhotos(photos.slice(start, start + analysisBatch), storage, sync);
  }
  return readAgain(photos, sync);
}
