import type { SizeLike } from '@/engine/base/geometryTypes';

export class PhotoCollageErrorScoreUtil {
  /** How much of a photo its slot crops away: from 0 for equal proportions up towards 1. */
  static getPhotoRatioToCompRatioErrorScore(photoSize: SizeLike, compSize: SizeLike): number {
    return getRatioMismatch(photoSize.width / photoSize.height, compSize.width / compSize.height);
  }
}

export function getRatioMismatch(a: number, b: number): number {
  return (1 - Math.min(a, b) / Math.max(a, b)) ** 2;
}
