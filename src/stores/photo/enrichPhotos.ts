import { runInAction } from 'mobx';
import { PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import { Photo, type PhotoRecord } from './Photo';
import { hasScore, leaveOutCloud, needsAnalysis, PhotoAnalysisUtil } from './PhotoAnalysisUtil';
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
  for (const { id, location, orientation, isFavorite } of await PhotoAnalysisUtil.getPhotosExifInformation(unknown)) {
    updateStoredPhoto(id, { location, orientation, isFavorite, syncLevel: PhotoSyncLevel.LOCATION }, sync, storage);
  }
  return readAgain(photos, sync);
}

/** Scores the photos on the device that have no current score. Answers the same photos as they are now. */
export async function scorePhotos(
  photos: readonly Photo[],
  sync: SyncedPhotos,
  storage: PhotoStorage,
): Promise<Photo[]> {
  for (let start = 0; start < photos.length; start += analysisBatch) {
    const batch = photos.slice(start, start + analysisBatch).map((photo) => takeOverScore(photo, sync, storage));
    const onDevice = await leaveOutCloud(batch.filter(needsAnalysis), sync, storage);
    await PhotoAnalysisUtil.analyzeAndSavePhotos(onDevice, storage, sync);
  }
  return readAgain(photos, sync);
}

/** A background run may have scored the photo since, and thousands take minutes. */
function takeOverScore(photo: Photo, { syncedPhotos }: SyncedPhotos, storage: PhotoStorage): Photo {
  if (!needsAnalysis(photo)) return photo;
  const stored = storage.getPhotoById(photo.id) as PhotoRecord | undefined;
  if (!stored || !hasScore(stored) || stored.modificationTime !== photo.modificationTime) return photo;
  const scored = new Photo(stored);
  runInAction(() => syncedPhotos.set(photo.id, scored));
  return scored;
}
