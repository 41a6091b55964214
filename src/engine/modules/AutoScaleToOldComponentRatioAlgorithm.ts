import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';

export class AutoScaleToOldComponentRatioAlgorithm {
  /**
   * Shrinks the component along one axis to the proportions that it had on the old page, centred in the area that it
   * takes on the new one. It is in fractions of the page, before and after.
   */
  calculateComponentRectRl(rect: RectLike, newPage: SizeLike, oldPage: SizeLike): RectLike {
    const area = RectUtil.$scale(rect, newPage);
    const oldRatio = SizeUtil.w2h(RectUtil.$scale(rect, oldPage));
    if (SizeUtil.w2h(area) === oldRatio) return rect;

    const fitted = GeometryUtil.getMaxAlignedRectInBoundSize(oldRatio, area.width, area.height);
    const { x, y, width, height } = RectUtil.$normalize(fitted, newPage);
    return new Rect(rect.x + x, rect.y + y, width, height);
  }
}
