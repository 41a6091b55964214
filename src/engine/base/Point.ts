import type { PointLike } from './geometryTypes';
import { PointUtil } from './PointUtil';

/** A plain point. Documents store `AFPoint` instead. */
export class Point implements PointLike {
  constructor(
    public x = 0,
    public y = 0,
  ) {}

  static from(point: PointLike): Point {
    return new Point(point.x, point.y);
  }

  clone(): Point {
    return Point.from(this);
  }

  toString(): string {
    return PointUtil.toString(this);
  }
}
