import { DimensionSize } from './DimensionSize';

const { STATUSBAR_HEIGHT, HEADER_HEIGHT, VIEW_RECT_MARGIN } = DimensionSize;

/** In points. */
export const ImageEditorConstants = {
  /** How deep inside the crop a touch still grabs its corner, and how far outside. */
  SIZE_OF_CORNER: 36,
  CROPPER_ACCEPTABLE_MARGIN: 20,
  /** The smallest crop that a dragged corner leaves. */
  MIN_WIDTH: 100,
  MIN_HEIGHT: 100,
  /** Where the area of photo and crop begins on the screen. */
  TOP: STATUSBAR_HEIGHT + HEADER_HEIGHT + VIEW_RECT_MARGIN,
  LEFT: VIEW_RECT_MARGIN,
} as const;
