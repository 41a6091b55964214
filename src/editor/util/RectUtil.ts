import type { RectRecord } from '@/common/Rect';
import type { PointLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from './UnitsUtil';

export const RectUtil = {
  /** With a rotation in degrees, the rectangle is turned about its top-left corner. */
  centerPoint({ x, y, width, height }: RectRecord, rotation = 0): PointLike {
    const angle = UnitsUtil.angle2rad(rotation);
    const [dx, dy] = [width / 2, height / 2];
    return {
      x: x + dx * Math.cos(angle) - dy * Math.sin(angle),
      y: y + dx * Math.sin(angle) + dy * Math.cos(angle),
    };
  },

  right: ({ x, width }: Pick<RectRecord, 'x' | 'width'>): number => x + width,
  bottom: ({ y, height }: Pick<RectRecord, 'y' | 'height'>): number => y + height,
};
