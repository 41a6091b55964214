import { HorizontalAlign } from '@/engine/constants/HorizontalAlign';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';
import type { RectLike, SizeLike } from './geometryTypes';
import { PointUtil } from './PointUtil';
import { Rect } from './Rect';
import { Size } from './Size';
import { SizeUtil } from './SizeUtil';

/** Where a rectangle stands in its box: 0 at the left or top, 1 at the right or bottom. */
export interface AlignNumericOptions {
  hAlign: number;
  vAlign: number;
}

/** Turned about its top-left corner. */
export interface TurnedRect {
  rect: RectLike;
  radians: number;
}

/**
 * y grows downwards, and a positive angle turns clockwise on screen. The `GeometryUtil` of `editor/util` takes bounds as
 * sizes, always centres, and also fills them.
 */
export class GeometryUtil {
  static getDiagonal(size: SizeLike): number {
    return SizeUtil.getDiagonalSize(size);
  }

  static getNumericAlignValue(align: HorizontalAlign | VerticalAlign): number {
    if (align === HorizontalAlign.LEFT || align === VerticalAlign.TOP) return 0;
    return align === HorizontalAlign.RIGHT || align === VerticalAlign.BOTTOM ? 1 : 0.5;
  }

  /** The smallest rectangle that holds them all. */
  static getBoundingBoxFromRects(rects: readonly RectLike[]): Rect {
    if (rects.length === 0) return new Rect();
    const left = Math.min(...rects.map(({ x }) => x));
    const top = Math.min(...rects.map(({ y }) => y));
    const right = Math.max(...rects.map(({ x, width }) => x + width));
    const bottom = Math.max(...rects.map(({ y, height }) => y + height));
    return new Rect(left, top, right - left, bottom - top);
  }

  /**
   * The upright box round the rectangle turned by the angle about its top-left corner, as components turn. Collages turn
   * their photos about the centre: see `getCenteredRectBoundingBox`.
   */
  static getRectBoundingBox(rect: RectLike, radians: number): Rect {
    const { x, y, width, height } = rect;
    const cos = Math.cos(radians);
    const sin = Math.sin(radians);
    const across = [0, width * cos, -height * sin, width * cos - height * sin];
    const down = [0, width * sin, height * cos, width * sin + height * cos];
    const left = Math.min(...across);
    const top = Math.min(...down);
    return new Rect(x + left, y + top, Math.max(...across) - left, Math.max(...down) - top);
  }

  /** The upright box round the rectangle turned by the angle about its centre. */
  static getCenteredRectBoundingBox(rect: RectLike, radians: number): Rect {
    const cos = Math.abs(Math.cos(radians));
    const sin = Math.abs(Math.sin(radians));
    const width = rect.width * cos + rect.height * sin;
    const height = rect.width * sin + rect.height * cos;
    return new Rect(rect.x + (rect.width - width) / 2, rect.y + (rect.height - height) / 2, width, height);
  }

  /** What both rectangles cover. Where they lie apart, its width or height is 0 or less. */
  static getIntersection(a: RectLike, b: RectLike): Rect {
    const x = Math.max(a.x, b.x);
    const y = Math.max(a.y, b.y);
    return new Rect(x, y, Math.min(a.x + a.width, b.x + b.width) - x, Math.min(a.y + a.height, b.y + b.height) - y);
  }

  /** How far they reach into each other; where they lie apart, 0 or less. */
  static getTurnedRectsOverlap(a: TurnedRect, b: TurnedRect): number {
    return Math.min(getDepthAlongSides(a, b), getDepthAlongSides(b, a));
  }

  /** The share, 0 to 1, of the second rectangle that lies within the first. */
  static getRectsIntersectionSolution(area: RectLike, rect: RectLike): number {
    const { width, height } = GeometryUtil.getIntersection(area, rect);
    if (!(width > 0 && height > 0)) return 0;
    return Math.min(1, (width * height) / (rect.width * rect.height));
  }

  /** The largest size of the given width-to-height ratio that fits. */
  static getFitSizeWithRatioInBoundSize(ratio: number, width: number, height: number): Size {
    const heightAtFullWidth = width / ratio;
    return heightAtFullWidth > height ? new Size(height * ratio, height) : new Size(width, heightAtFullWidth);
  }

  /** That size as a rectangle, measured from the corner of the box; centred unless told otherwise. */
  static getMaxAlignedRectInBoundSize(
    ratio: number,
    width: number,
    height: number,
    { hAlign, vAlign }: AlignNumericOptions = { hAlign: 0.5, vAlign: 0.5 },
  ): Rect {
    const size = GeometryUtil.getFitSizeWithRatioInBoundSize(ratio, width, height);
    return new Rect((width - size.width) * hAlign, (height - size.height) * vAlign, size.width, size.height);
  }
}

/** Rectangles lie apart when a line along a side of one of them fits in between: looks along those of the first one. */
function getDepthAlongSides({ rect, radians }: TurnedRect, other: TurnedRect): number {
  const { x, y } = PointUtil.rotate(other.rect, rect, -radians);
  const seen = new Rect(x, y, other.rect.width, other.rect.height);
  const { width, height } = GeometryUtil.getIntersection(
    rect,
    GeometryUtil.getRectBoundingBox(seen, other.radians - radians),
  );
  return Math.min(width, height);
}
