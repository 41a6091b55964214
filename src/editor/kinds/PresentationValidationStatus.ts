/** The worst that can be said of the photo slots of a presentation. */
export const PresentationValidationStatus = {
  OK: 'ok',
  EMPTY_IMAGE_SLOTS: 'emptyImageSlots',
  LOW_QUALITY_PHOTOS: 'lowQualityPhotos',
  VERY_LOW_QUALITY_PHOTOS: 'veryLowQualityPhotos',
} as const;

export type PresentationValidationStatus =
  (typeof PresentationValidationStatus)[keyof typeof PresentationValidationStatus];
