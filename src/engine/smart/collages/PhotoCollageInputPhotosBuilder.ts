/*
 * Makes one record per photo in the constructor and lets the two drawing methods mark some of
 * them. The marks are written into the records themselves, and both methods return the builder so
 * that calls can be chained. `getInputPhotos` hands out the same array, not a copy, so marks drawn
 * later also reach whoever already holds it.
 */
import { ArrayUtil } from '@/engine/base/ArrayUtil';
import { NumberUtil } from '@/engine/base/NumberUtil';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ImagesRotationInfo } from '@/engine/smart/records/ContentImagesBoundingRect';
import type { PhotoCollageInputPhoto } from './PhotoCollageTreeNode';

/** Turns photos into those of a collage, and draws which of them become square or tilted. */
export class PhotoCollageInputPhotosBuilder {
  private readonly inputPhotos: PhotoCollageInputPhoto[];

  constructor(
    photos: readonly ClusterBuildPhoto[],
    private readonly imagesRotationInfo: ImagesRotationInfo | null = null,
  ) {
    // All photos weigh the same: with four of them, each `normalizedWeight` is 0.25.
    this.inputPhotos = photos.map(({ id, size }, position) => ({
      id,
      width: size.width,
      height: size.height,
      weight: 1,
      normalizedWeight: 1 / photos.length,
      position,
    }));
  }

  static getPhotosCanHaveAppliedSquareAspectRatio<T extends object>(photos: readonly T[]): T[] {
    return photos.filter((photo) => PhotoCollageInputPhotosBuilder.checkPhotoCanBeSquare(photo));
  }

  /** Every photo may be cropped to a square. */
  static checkPhotoCanBeSquare(_photo: object): boolean {
    return true;
  }

  /** At least one. */
  applySquareSizeToRandomSelectedPhotos(): this {
    const candidates = PhotoCollageInputPhotosBuilder.getPhotosCanHaveAppliedSquareAspectRatio(this.inputPhotos);
    // Without candidates there is no count to draw.
    if (!candidates.length) return this;
    const count = ArrayUtil.random(NumberUtil.generateIntSequence(1, candidates.length));
    for (const photo of drawPhotos(candidates, count)) photo.applySquareSizeToFinalPhoto = true;
    return this;
  }

  /** As many as the designer tilted, at most as far. */
  applyRotationToRandomSelectedPhotos(): this {
    if (!this.imagesRotationInfo) return this;
    const { ratioOfCompsWithRotationsToCompsWithout, maxRotation } = this.imagesRotationInfo;
    const range = Math.round(maxRotation);
    // A turn of 0 would mark a photo without tilting it. If `maxRotation` rounds to 0, no angle is
    // left and no photo is marked.
    const angles = NumberUtil.generateIntSequence(-range, range).filter((angle) => angle !== 0);
    if (!angles.length) return this;
    // A ratio of 0.3 with 4 photos gives 1.2 and so one tilted photo. A count above the number of
    // photos simply takes them all, because `slice` stops at the end.
    const count = Math.round(ratioOfCompsWithRotationsToCompsWithout * this.inputPhotos.length);
    for (const photo of drawPhotos(this.inputPhotos, count)) {
      photo.applyRotationValueToFinalPhoto = ArrayUtil.random(angles);
    }
    return this;
  }

  getInputPhotos(): PhotoCollageInputPhoto[] {
    return this.inputPhotos;
  }
}

function drawPhotos(photos: readonly PhotoCollageInputPhoto[], count: number): PhotoCollageInputPhoto[] {
  // The shuffle works in place, so it gets a copy: the records must stay in the order of the
  // request, which `position` repeats.
  const shuffled = [...photos];
  ArrayUtil.shuffleArray(shuffled);
  return shuffled.slice(0, count);
}
