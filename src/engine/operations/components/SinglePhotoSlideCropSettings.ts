import { SinglePhotoSlideCropType } from './SinglePhotoSlideCropType';

/** What counts for a print whose attribute says nothing. */
export const SinglePhotoSlideCropSettings = {
  DEFAULT_CROP_TYPE: SinglePhotoSlideCropType.PHOTO_FILL_TO_PRINT,
  DEFAULT_CROP_FRAME_COLOR: '#ffffff',
  DEFAULT_CROP_FRAME_SIZE_MM_FOR_FILL_WITH_FRAME: 5,
} as const;
