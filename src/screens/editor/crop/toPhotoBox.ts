import type { RectRecord } from '@/common/Rect';
import { ImageEditorConstants } from '@/editor/util/ImageEditorConstants';

const { LEFT, TOP } = ImageEditorConstants;

/**
 * The box on the screen that covers the rectangle once it is turned about its middle: after an odd number of quarter
 * turns it is as wide as the rectangle is high.
 */
export function toPhotoBox({ x, y, width, height }: RectRecord, quarterTurns: number): RectRecord {
  if (quarterTurns % 2 === 0) return { x: x + LEFT, y: y + TOP, width, height };
  return {
    x: x - (height - width) / 2 + LEFT,
    y: y - (width - height) / 2 + TOP,
    width: height,
    height: width,
  };
}
