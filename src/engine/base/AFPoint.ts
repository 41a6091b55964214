import { AFDataObject } from './AFDataObject';
import type { PointLike } from './geometryTypes';
import { PointUtil } from './PointUtil';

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
