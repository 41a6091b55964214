/** Fields of a product that the engine reads. Flags hold the text "true". */
export const AdditionalFieldId = {
  ROTATE_IMAGE_TO_PHOTO_SLOT_RATIO: 'rotateImageToPhotoSlotRatio',
  HIDE_SLIDE_LABEL: 'hide_slide_label',
  ENABLE_SMART: 'mobile_smart',
} as const;

export type AdditionalFieldId = (typeof AdditionalFieldId)[keyof typeof AdditionalFieldId];
