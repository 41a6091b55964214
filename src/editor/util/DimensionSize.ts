import { getStatusBarHeight } from '@/platform/appFrame';

/** Lengths of the image editor's screen, in points. */
export const DimensionSize = {
  STATUSBAR_HEIGHT: getStatusBarHeight() ?? 1,
  HEADER_HEIGHT: 39,
  CROPPER_BORDER_WIDTH: 4,
  VIEW_RECT_MARGIN: 10,
} as const;
