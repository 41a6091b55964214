import type { PointLike } from './geometryTypes';
import { NumberUtil } from './NumberUtil';

/** Points and anything else with an `x` and a `y`. The moves happen in place and return the target. */
export class PointUtil {
  static offset<T extends PointLike>(target: T, dx: number, dy: number): T {
    target.x += dx;
    target.y += dy;
    return target;
  }

  static offsetMinus<T extends PointLike>(target: T, dx: number, dy: number): T {
    return PointUtil.offset(target, -dx, -dy);
  }

  /** A new point, turned about the pivot by the angle (radians, clockwise). */
  static rotate(point: PointLike, pivot: PointLike, angle: number): PointLike {
    const dx = point.x - pivot.x;
    const dy = point.y - pivot.y;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    return { x: pivot.x + dx * cos - dy * sin, y: pivot.y + dx * sin + dy * cos };
  }

  static toString(point: PointLike): string {
    return `(${NumberUtil.round(point.x, 2)}, ${NumberUtil.round(point.y, 2)})`;
  }
}
