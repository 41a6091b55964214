import { Rect } from '@/common/Rect';
import { type PhotosModule, photosModule } from '@/platform/photoAnalysis';
import { log } from '@/services/errorTracking/log';

/** What the search needs to know of a photo. */
interface AnalysedPhoto {
  readonly id: string;
  readonly width: number;
  readonly height: number;
  readonly orientation?: number;
}

type BoundingBoxListener = (photoId: string, boxes: Rect[], orientation: number) => void;

const photosAtOnce = 3;
/** Pixels. */
const largePhoto = 24_883_200;
const mediumPhoto = 12_192_768;

const countBySize = (photos: readonly AnalysedPhoto[]) => {
  const sizes = photos.map(({ width, height }) => width * height);
  const countFrom = (smallest: number) => sizes.filter((size) => size >= smallest).length;
  return {
    smallPhotosCount: photos.length - countFrom(mediumPhoto),
    mediumPhotosCount: countFrom(mediumPhoto) - countFrom(largePhoto),
    largePhotosCount: countFrom(largePhoto),
  };
};

export class PhotoAnalyserService {
  constructor(private readonly searcher: PhotosModule = photosModule) {}

  /** Tells the listener the important regions of each photo as soon as they are known. */
  async findImportantBoundingBoxesInPhoto(
    photos: readonly AnalysedPhoto[],
    onBoxesFound: BoundingBoxListener,
  ): Promise<void> {
    const start = Date.now();
    log.v(`Finding important bounding boxes for ${photos.length} photos...`, countBySize(photos));
    for (let first = 0; first < photos.length; first += photosAtOnce) {
      await Promise.all(
        photos.slice(first, first + photosAtOnce).map(async ({ id, orientation = 0 }) => {
          const found = await this.searcher.findImportantBoundingBoxesInPhoto(id, orientation);
          onBoxesFound(
            id,
            found.boundingBoxes.map((box) => Rect.create(box)),
            found.orientation,
          );
        }),
      );
    }
    log.v(`Finding important bounding boxes took ${Date.now() - start}ms`);
  }
}
