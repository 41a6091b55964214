import { PhotoSyncLevel } from '@/common/PhotoSyncLevel';
import { Utilities } from '@/common/Utilities';
import { type AnalysisInput, imageAnalysis } from '@/platform/photoAnalysis';
import { type PhotoDetails, photoLibrary } from '@/platform/photoLibrary';
import { type Photo, PHOTO_ANALYSIS_ALGORITHM_VERSION, type PhotoRecord, PhotoScoreValue } from './Photo';
import { type PhotoStorage, type SyncedPhotos, updateStoredPhoto } from './updateStoredPhoto';

/** One quick call into the system, whatever else it knows of the photo. */
export const getPhotoDetails = (photoId: string): Promise<PhotoDetails> => photoLibrary.getPhotoDetails(photoId);

/**
 * Scoring opens the whole picture. Only for a photo that somebody has chosen may it come over the network: the others
 * would be the whole library, in time. An iPhone takes a moment to tell, so what lies there is noted until it is edited.
 */
export async function leaveOutCloud(
  photos: readonly Photo[],
  sync: SyncedPhotos,
  storage: PhotoStorage,
): Promise<Photo[]> {
  const left: Photo[] = [];
  for (const photo of photos) {
    if (photo.isNetworkAsset) continue;
    // One that is gone has no score in any case.
    if (await photoLibrary.isInCloud(photo.id).catch(() => false)) {
      updateStoredPhoto(photo.id, { isNetworkAsset: true }, sync, storage);
    } else left.push(photo);
  }
  return left;
}

const imagesAnalysis = (photos: readonly AnalysisInput[]) => imageAnalysis.analyze(photos);

/** Whether its analysis is missing, has failed or is out of date. */
export const needsAnalysis = ({ analysis }: Photo): boolean =>
  analysis.score <= PhotoScoreValue.ERROR || analysis.version < PHOTO_ANALYSIS_ALGORITHM_VERSION;

/** Whether the analysis of a record is worth keeping. */
export const hasScore = ({ analysis }: PhotoRecord): boolean => (analysis?.score ?? 0) > PhotoScoreValue.ERROR;

/** What the phone itself finds out about photos. The answers are plain records; nothing is stored on the way. */
export const PhotoAnalysisUtil = {
  /** Answers for the photos without a current analysis. Whether a score is worth keeping is the caller's decision. */
  async analyzePhotos(photos: readonly Photo[]): Promise<PhotoRecord[]> {
    const candidates = photos.filter(needsAnalysis);
    if (candidates.length === 0) return [];
    const results = await imagesAnalysis(candidates.map(({ uri, orientation = 0 }) => ({ uri, orientation })));
    return candidates.flatMap((photo, index) => {
      const result = results[index];
      if (result?.uri !== photo.uri) return [];
      const { score, isUtility: utility, classification, exif: orientation, featureHash, debug1, debug2 } = result;
      const version = PHOTO_ANALYSIS_ALGORITHM_VERSION;
      return {
        ...photo.toServerJson(),
        analysis: { score, version, utility, classification, orientation, featureHash },
        analysisDebug: { debug1: debug1 ?? '', debug2: debug2 ?? '' },
      };
    });
  },

  async analyzeAndSavePhotos(photos: readonly Photo[], storage: PhotoStorage, sync: SyncedPhotos): Promise<void> {
    const analysed = await PhotoAnalysisUtil.analyzePhotos(photos);
    await Utilities.sleep(50);
    for (const { id, analysis, analysisDebug } of analysed.filter(hasScore)) {
      updateStoredPhoto(id, { analysis, analysisDebug }, sync, storage);
    }
    await Utilities.sleep(500);
  },

  /** Answers for the photos whose place and orientation were never asked for; unchanged where they can't be read. */
  async getPhotosExifInformation(photos: readonly Photo[]): Promise<PhotoRecord[]> {
    const records: PhotoRecord[] = [];
    for (const photo of photos.filter(({ syncLevel }) => syncLevel < PhotoSyncLevel.LOCATION)) {
      const record = photo.toServerJson();
      try {
        records.push({
          ...record,
          ...readDetails(await getPhotoDetails(photo.id)),
          syncLevel: PhotoSyncLevel.LOCATION,
        });
      } catch {
        records.push(record);
      }
    }
    return records;
  },
};

/** The shop gets the place of a proposed project's photos just as it stands here. */
function readDetails({
  isFavorite,
  ...details
}: PhotoDetails): Pick<PhotoRecord, 'location' | 'orientation' | 'isFavorite'> {
  const { latitude, longitude, orientation } = details;
  return {
    isFavorite,
    ...(latitude && longitude ? { location: { ...details, latitude, longitude } } : undefined),
    ...(orientation && orientation > 0 ? { orientation } : undefined),
  };
}
