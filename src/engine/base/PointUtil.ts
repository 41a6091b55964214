import type { PointLike } from './geometryTypes';
import { NumberUtil } from './NumberUtil';

/** Points and anything else with an `x` and a `y`. Both moves happen in place and return the target. */
export class PointUtil {
  static offset<T extends PointLike>(target: T, dx: number, dy: number): T {
    target.x += dx;
    target.y += dy;
    return target;
  }

  static offsetMinus<T extends PointLike>(target: T, dx: number, dy: number): T {
    return PointUtil.offset(target, -dx, -dy);
  }

  static toString(point: PointLike): string {
    return `(${NumberUtil.round(point.x, 2)}, ${NumberUtil.round(point.y, 2)})`;
  }
}
