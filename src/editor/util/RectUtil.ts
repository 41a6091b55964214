import type { RectRecord } from '@/common/Rect';
import type { PointLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from './UnitsUtil';

/** The engine's `RectUtil` takes angles in radians. */
export const RectUtil = {
  /** The centre of the rectangle, turned about its top-left corner. */
  centerPoint({ x, y, width, height }: RectRecord, degrees = 0): PointLike {
    const angle = UnitsUtil.angle2rad(degrees);
    const [dx, dy] = [width / 2, height / 2];
    return {
      x: x + dx * Math.cos(angle) - dy * Math.sin(angle),
      y: y + dx * Math.sin(angle) + dy * Math.cos(angle),
    };
  },

  right: ({ x, width }: Pick<RectRecord, 'x' | 'width'>): number => x + width,
  bottom: ({ y, height }: Pick<RectRecord, 'y' | 'height'>): number => y + height,
};
