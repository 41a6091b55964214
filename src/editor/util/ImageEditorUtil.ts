import type { RectRecord } from '@/common/Rect';
import { Corner } from '@/editor/kinds/Corner';
import type { Insets } from '@/editor/kinds/Insets';
import type { PointLike, RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { DimensionSize } from './DimensionSize';
import { ImageEditorConstants } from './ImageEditorConstants';

const { SIZE_OF_CORNER, CROPPER_ACCEPTABLE_MARGIN } = ImageEditorConstants;
const IMAGE_EDITOR_BOTTOM_BAR_HEIGHT = 76;
const smallestBottomInset = 16;

export const ImageEditorUtil = {
  IMAGE_EDITOR_BOTTOM_BAR_HEIGHT,

  /** What the crop leaves free for the bar. The bar itself is taller and lets the photo shine through. */
  getImageEditorBottomBarHeight: ({ bottom }: Insets): number =>
    IMAGE_EDITOR_BOTTOM_BAR_HEIGHT + Math.max(bottom / 2, smallestBottomInset),

  /** In pixels of the photo after its quarter turns. */
  getCropperSize({ width, height }: Readonly<SizeLike>, crop: RectRecord, rotation: number): SizeLike {
    const isTurned = rotation % 2 !== 0;
    return {
      width: (isTurned ? height : width) * crop.width,
      height: (isTurned ? width : height) * crop.height,
    };
  },

  /** The crop with the frame that is drawn around it. */
  addCropperFrameDimensions({ x, y, width, height }: RectRecord): RectLike {
    const { CROPPER_BORDER_WIDTH: border } = DimensionSize;
    return { x: x - border, y: y - border, width: width + 2 * border, height: height + 2 * border };
  },

  /** The corner that a touch grabs; the point counts from the crop's top-left corner. On a small crop the left and the top win. */
  getSelectedCorner({ x, y }: Readonly<PointLike>, { width, height }: Readonly<SizeLike>): Corner {
    const isNear = (position: number, length: number) =>
      position >= -CROPPER_ACCEPTABLE_MARGIN && position <= length + CROPPER_ACCEPTABLE_MARGIN;
    if (!isNear(x, width) || !isNear(y, height)) return Corner.NONE;
    const isLeft = x < SIZE_OF_CORNER;
    const isRight = width - x < SIZE_OF_CORNER;
    if (y < SIZE_OF_CORNER) {
      if (isLeft) return Corner.LEFT_TOP;
      if (isRight) return Corner.RIGHT_TOP;
    }
    if (height - y < SIZE_OF_CORNER) {
      if (isLeft) return Corner.LEFT_BOTTOM;
      if (isRight) return Corner.RIGHT_BOTTOM;
    }
    return Corner.NONE;
  },

  /** How much wider a crop of that shape gets when its corner follows the drag along the diagonal. */
  getMoveDx: (width: number, height: number, dx: number, dy: number): number =>
    (width / (width ** 2 + height ** 2)) * (dx * width + dy * height),
};
