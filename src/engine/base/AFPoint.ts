import { AFDataObject } from '@/engine/base/AFDataObject';
import type { PointLike } from '@/engine/base/geometryTypes';
import { PointUtil } from '@/engine/base/PointUtil';

/** A stored point. */
export class AFPoint extends AFDataObject implements PointLike {
  static className = 'AFPoint';

  x: number;
  y: number;

  constructor(x = 0, y = 0) {
    super();
    this.x = x;
    this.y = y;
  }

  static from(point: PointLike): AFPoint {
    return new AFPoint(point.x, point.y);
  }

  clone(): AFPoint {
    return AFPoint.from(this);
  }

  toString(): string {
    return PointUtil.toString(this);
  }
}
