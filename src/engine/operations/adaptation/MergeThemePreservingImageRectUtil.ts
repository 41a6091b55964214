import type { RectLike } from '@/engine/base/geometryTypes';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';

interface SlotPair {
  readonly oldImage: ContentImageData;
  readonly newImage: ContentImageData;
  /** The boxes of the pages that the slots' places are fractions of. */
  readonly oldWorkspaceRectMM: RectLike;
  readonly newWorkspaceRectMM: RectLike;
}

export class MergeThemePreservingImageRectUtil {
  /** The customer's crop still fits when the new slot has nearly the shape of the old one on paper. */
  static shouldPreserveImageRect({ oldImage, newImage, oldWorkspaceRectMM, newWorkspaceRectMM }: SlotPair): boolean {
    const oldRatio = SizeUtil.w2h(ComponentDataUtil.getComponentRectMM(oldImage, oldWorkspaceRectMM));
    const newRatio = SizeUtil.w2h(ComponentDataUtil.getComponentRectMM(newImage, newWorkspaceRectMM));
    // Rounded, or a change of exactly the tolerance could fall on either side.
    const change = NumberUtil.round((newRatio - oldRatio) / oldRatio, 8);
    return Math.abs(change) <= VarnelSettingsConsts.PRESERVE_IMAGE_RECT_RATIO_TOLERANCE;
  }
}
