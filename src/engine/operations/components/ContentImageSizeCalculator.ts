/*
 * Calculates the starting size of a photo slot from the slide's ratio and its split. A bounding
 * box is made first, and the largest size with the wanted ratio is then fitted into it. Everything
 * is in fractions of the slide, so ratios on paper have to be converted.
 */
import { AFSize } from '@/engine/base/AFSize';
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { Size } from '@/engine/base/Size';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import type { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';

/** How large a new photo slot is, in fractions of its slide. */
export class ContentImageSizeCalculator {
  static getInitialContentImageSize(slideRatio: number, split: WorkspaceSplit): Size {
    const size = new Size();
    const ratio = VarnelSettingsConsts.CONTENT_IMAGE_DEFAULT_RATIO;
    ContentImageSizeCalculator.fitContentImageToBoundingRect(size, ratio, slideRatio, split);
    return size;
  }

  /** Makes the size the largest one that has the ratio on the paper and fits its page. In place. */
  static fitContentImageToBoundingRect(
    size: SizeLike,
    ratio: number,
    slideRatio: number,
    split: WorkspaceSplit,
    scale?: number,
  ): void {
    const { width, height } = ContentImageSizeCalculator.getBoundingRectSize(split, scale);
    // Dividing by the slide's ratio turns a ratio on paper into one of fractions. For 1.5 on a 2:1
    // slide it is 0.75, and 0.75 × 1 of that slide is indeed 1.5 to 1.
    const fitting = GeometryUtil.getFitSizeWithRatioInBoundSize(ratio / slideRatio, width, height);
    size.width = fitting.width;
    size.height = fitting.height;
  }

  static getBoundingRectSize(split: WorkspaceSplit, scale = 1): AFSize {
    const side = VarnelSettingsConsts.CONTENT_IMAGE_DEFAULT_OUTER_RECT * scale;
    // The square is normalized by the split's multiplier, so the box suits one page of a split
    // slide.
    const pages = WorkspaceSplitUtil.getSizeMultiplierFromSplitType(split);
    return AFSize.from(SizeUtil.normalize(new Size(side, side), pages));
  }
}
