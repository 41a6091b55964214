import { defaultPhotoLimitations, type PhotoLimitations } from '@/common/PhotoLimitations';
import type { Photo } from './Photo';
import { PhotoUtil } from './PhotoUtil';

export type { PhotoLimitations } from '@/common/PhotoLimitations';

export const PhotoLimitationCause = {
  TOO_LONG_WIDTH: 'too_long_width',
  TOO_LONG_HEIGHT: 'too_long_height',
  TOO_LARGE_AREA: 'too_large_area',
  TOO_LARGE_SIZE: 'too_large_size',
  UNHANDLED_EXTENSION: 'unhandled_extension',
  DAMAGED: 'damaged',
} as const;

export type PhotoLimitationCause = (typeof PhotoLimitationCause)[keyof typeof PhotoLimitationCause];

/** The current value, then the allowed one, where there is one. */
export type PhotoProblem = readonly [
  cause: PhotoLimitationCause,
  currentValue: number | string,
  expectedValue?: number,
];

type LimitedPhoto = Pick<Photo, 'width' | 'height' | 'size' | 'filename'> & Partial<Pick<Photo, 'isDamaged'>>;

const mega = 1_000_000;

export const PhotoLimitationsUtil = {
  defaultPhotoLimitations,
  multiplier: mega,

  getPhotoProblems(limits: PhotoLimitations, photo: LimitedPhoto | null | undefined): PhotoProblem[] {
    if (!photo) return [];
    // Nothing else that such a file says of itself would help.
    if (photo.isDamaged) return [[PhotoLimitationCause.DAMAGED, photo.filename]];
    const { photoMaxSizeMpix, photoMaxSizeMB, photoLongEdgeMax } = limits;
    const { width, height, size = 0, filename } = photo;
    const area = width * height;
    const problems: PhotoProblem[] = [];
    if (height > photoLongEdgeMax) problems.push([PhotoLimitationCause.TOO_LONG_HEIGHT, height, photoLongEdgeMax]);
    if (width > photoLongEdgeMax) problems.push([PhotoLimitationCause.TOO_LONG_WIDTH, width, photoLongEdgeMax]);
    if (area > photoMaxSizeMpix * mega) {
      problems.push([PhotoLimitationCause.TOO_LARGE_AREA, Math.floor(area / mega), Math.floor(photoMaxSizeMpix)]);
    }
    if (size > photoMaxSizeMB * mega) {
      problems.push([PhotoLimitationCause.TOO_LARGE_SIZE, Math.floor(size / mega), photoMaxSizeMB]);
    }
    if (!PhotoUtil.isPhotoWithCorrectExtension(filename)) {
      problems.push([PhotoLimitationCause.UNHANDLED_EXTENSION, PhotoUtil.getPhotoExtension(filename)]);
    }
    return problems;
  },

  isPhotoSelectable: (limits: PhotoLimitations, photo: LimitedPhoto | null | undefined): boolean =>
    Boolean(photo) && PhotoLimitationsUtil.getPhotoProblems(limits, photo).length === 0,
};
