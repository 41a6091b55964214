/**
 * Tells how well an image slot is filled, from empty through blurred to fine.
 */
export const ImageSlotValidationStatus = {
  OK: 'ok',
  EMPTY: 'empty',
  LOW_QUALITY_PHOTO: 'lowQualityPhoto',
  VERY_LOW_QUALITY_PHOTO: 'veryLowQualityPhoto',
} as const;

export type ImageSlotValidationStatus = (typeof ImageSlotValidationStatus)[keyof typeof ImageSlotValidationStatus];
