/** Which slides one pass fits to their pages. */
export const AutoScaleSlideRange = {
  ALL: 'all',
  COVER_ONLY: 'cover_only',
  BLOCK_ONLY: 'block_only',
  SPECIFIC_SLIDES: 'specific_slides',
} as const;

export type AutoScaleSlideRange = (typeof AutoScaleSlideRange)[keyof typeof AutoScaleSlideRange];
