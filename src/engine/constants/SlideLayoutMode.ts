/** Whether each half of a split slide has a layout of its own. */
export const SlideLayoutMode = {
  SINGLE_PAGE: 'singlePage',
  FULL_SPREAD: 'fullSpread',
} as const;

export type SlideLayoutMode = (typeof SlideLayoutMode)[keyof typeof SlideLayoutMode];
