import type { PointLike, RectLike } from './geometryTypes';
import { PointUtil } from './PointUtil';
import { Rect } from './Rect';
import { RectUtil } from './RectUtil';

export class ComponentsGroupsUtils {
  /**
   * Moves the rectangle as if it hung on the pivot, by the angle; its own turn about its top-left corner stays. All
   * angles are in radians.
   */
  static rotateRectAroundPointByAngle(rect: RectLike, rotation: number, pivot: PointLike, angle: number): Rect {
    const centre = RectUtil.centerPoint(rect, rotation);
    const turned = PointUtil.rotate(centre, pivot, angle);
    return PointUtil.offset(Rect.from(rect), turned.x - centre.x, turned.y - centre.y);
  }
}
