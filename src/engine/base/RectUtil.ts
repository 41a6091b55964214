import type { PointLike, RectLike, SizeLike } from './geometryTypes';
import { NumberUtil } from './NumberUtil';
import { Point } from './Point';
import { Rect } from './Rect';
import { Size } from './Size';

export interface Limits {
  readonly min: number;
  readonly max: number;
}

/**
 * Rectangles and anything else with their four fields. What changes its target also returns it. The `RectUtil` of
 * `editor/util` takes angles in degrees.
 */
export class RectUtil {
  static from(rect: RectLike): Rect {
    return Rect.from(rect);
  }

  static clone(rect: RectLike): Rect {
    return Rect.from(rect);
  }

  /** In place. */
  static copyFrom<T extends RectLike>(target: T, source: RectLike): T {
    target.x = source.x;
    target.y = source.y;
    target.width = source.width;
    target.height = source.height;
    return target;
  }

  static size(rect: SizeLike): Size {
    return Size.from(rect);
  }

  static isEqual(a: RectLike | null | undefined, b: RectLike | null | undefined): boolean {
    if (!a || !b) return false;
    return a.x === b.x && a.y === b.y && a.width === b.width && a.height === b.height;
  }

  /** In place. */
  static scale<T extends RectLike>(rect: T, factor: number | SizeLike): T {
    const across = typeof factor === 'number' ? factor : factor.width;
    const down = typeof factor === 'number' ? factor : factor.height;
    rect.x *= across;
    rect.width *= across;
    rect.y *= down;
    rect.height *= down;
    return rect;
  }

  /** As `scale`, into a new rectangle. */
  static $scale(rect: RectLike, factor: number | SizeLike): Rect {
    return RectUtil.scale(Rect.from(rect), factor);
  }

  /** Turns the rectangle into fractions of the given size, in place. */
  static normalize<T extends RectLike>(rect: T, by: SizeLike): T {
    rect.x /= by.width;
    rect.width /= by.width;
    rect.y /= by.height;
    rect.height /= by.height;
    return rect;
  }

  /** As `normalize`, into a new rectangle. */
  static $normalize(rect: RectLike, by: SizeLike): Rect {
    return RectUtil.normalize(Rect.from(rect), by);
  }

  /** The centre of the rectangle, turned clockwise about its top-left corner. */
  static centerPoint(rect: RectLike, radians = 0): PointLike {
    const across = rect.width / 2;
    const down = rect.height / 2;
    if (radians === 0) return new Point(rect.x + across, rect.y + down);
    const cos = Math.cos(radians);
    const sin = Math.sin(radians);
    return new Point(rect.x + across * cos - down * sin, rect.y + across * sin + down * cos);
  }

  /** Puts 0 in place of every value that is no finite number, in place. */
  static validateValues<T extends RectLike>(rect: T): T {
    if (!NumberUtil.isValidNumber(rect.x)) rect.x = 0;
    if (!NumberUtil.isValidNumber(rect.y)) rect.y = 0;
    if (!NumberUtil.isValidNumber(rect.width)) rect.width = 0;
    if (!NumberUtil.isValidNumber(rect.height)) rect.height = 0;
    return rect;
  }

  /** Swaps x with y and width with height, in place. */
  static invert<T extends RectLike>(rect: T): T {
    const { x, y, width, height } = rect;
    return RectUtil.copyFrom(rect, { x: y, y: x, width: height, height: width });
  }

  /** Limits each of the four values by itself, in place. */
  static capRect<T extends RectLike>(rect: T, { x, y, width, height }: Record<keyof RectLike, Limits>): T {
    return RectUtil.copyFrom(rect, {
      x: NumberUtil.cap(rect.x, x.min, x.max),
      y: NumberUtil.cap(rect.y, y.min, y.max),
      width: NumberUtil.cap(rect.width, width.min, width.max),
      height: NumberUtil.cap(rect.height, height.min, height.max),
    });
  }

  /** The gap between two rectangles on each axis; where they overlap, 0 or less. */
  static getManhattanDistanceBetweenRects(a: RectLike, b: RectLike): Size {
    return new Size(
      Math.max(a.x, b.x) - Math.min(a.x + a.width, b.x + b.width),
      Math.max(a.y, b.y) - Math.min(a.y + a.height, b.y + b.height),
    );
  }

  static toString(rect: RectLike): string {
    return `(${rect.x}, ${rect.y}) ${rect.width} x ${rect.height}`;
  }
}
