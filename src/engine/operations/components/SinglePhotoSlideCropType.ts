/** How a photo sits on its print. The values of the attribute hold these texts in their ids. */
export const SinglePhotoSlideCropType = {
  PHOTO_FILL_TO_PRINT: 'photo_fill_to_print',
  PHOTO_FIT_TO_PRINT: 'photo_fit_to_print',
  PHOTO_FILL_WITH_FRAME: 'photo_fill_with_frame',
  POLAROID: 'polaroid',
} as const;

export type SinglePhotoSlideCropType = (typeof SinglePhotoSlideCropType)[keyof typeof SinglePhotoSlideCropType];
