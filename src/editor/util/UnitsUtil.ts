import type { PointLike, SizeLike } from '@/engine/base/geometryTypes';

// Both names say the reverse of what the numbers do: one point is 0.35278 mm, one millimetre is 0.0394 inches.
const MM_TO_PT = 0.35278;
const INCH_TO_MM = 0.0393700787;

const divide = (value: number, by: number): number => (by === 0 ? 0 : value / by);

/** Converts as the engine's `UnitsUtil` does, which also knows times and colours and calls `pxToRelative` `px2rl`. */
export const UnitsUtil = {
  MM_TO_PT,
  INCH_TO_MM,

  mm2px: (mm: number, dpi: number): number => mm * INCH_TO_MM * dpi,
  pt2px: (pt: number, dpi: number): number => UnitsUtil.mm2px(pt * MM_TO_PT, dpi),

  /** Turns a point, a size or a rectangle into fractions of the bound, in place. */
  pxToRelative<T extends PointLike | SizeLike>(value: T, bound: Readonly<SizeLike>): T {
    if ('x' in value && 'y' in value) {
      value.x = divide(value.x, bound.width);
      value.y = divide(value.y, bound.height);
    }
    if ('width' in value && 'height' in value) {
      value.width = divide(value.width, bound.width);
      value.height = divide(value.height, bound.height);
    }
    return value;
  },

  angle2rad: (degrees: number): number => (degrees * Math.PI) / 180,
};
