import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';

/** Keeps a length that is to lie in the middle inside its bound. */
const alignInBound = (bound: number, length: number): number => {
  const start = bound / 2 - length / 2;
  if (start < 0) return 0;
  return start + length > bound ? bound - length : start;
};

/**
 * Ratios are width to height. The rectangles count from the bound's own top-left corner, wherever that lies. The engine's
 * `GeometryUtil` takes width and height one by one, aligns as it is told, and knows no size that fills a bound.
 */
export const GeometryUtil = {
  /** The largest size of the ratio that fits into the bound. */
  getMaxSizeWithRatioInBoundSize(ratio: number, { width, height }: Readonly<SizeLike>): SizeLike {
    return width / ratio < height || height * ratio > width
      ? { width, height: width * (1 / ratio) }
      : { width: height * ratio, height };
  },

  getMaxAlignedRectInBoundSize(ratio: number, bound: Readonly<SizeLike>): RectLike {
    const { width, height } = GeometryUtil.getMaxSizeWithRatioInBoundSize(ratio, bound);
    return { x: alignInBound(bound.width, width), y: alignInBound(bound.height, height), width, height };
  },

  /** The smallest size of the ratio that covers the bound, whose own size is made positive in place. */
  getFillSizeWithRatioInBoundSize(ratio: number, bound: SizeLike): SizeLike {
    bound.width = Math.abs(bound.width);
    bound.height = Math.abs(bound.height);
    const { width, height } = bound;
    return width / ratio > height ? { width, height: width / ratio } : { width: height * ratio, height };
  },

  getFillCentredRectInBoundSize(ratio: number, bound: SizeLike): RectLike {
    const { width, height } = GeometryUtil.getFillSizeWithRatioInBoundSize(ratio, bound);
    return { x: bound.width / 2 - width / 2, y: bound.height / 2 - height / 2, width, height };
  },
};
