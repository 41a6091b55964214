import { VarnelLabelUtil } from '@/engine/assets/VarnelLabelUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { WorkspaceUtil } from '@/engine/lookup/WorkspaceUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AutoScaleSlideRange } from './AutoScaleSlideRange';

export class AutoScaleUtil {
  static isVarnelLabelFontSizeAvailableForScale(label: VarnelLabelData): boolean {
    return !VarnelLabelUtil.isFontSizeImmutable([label]);
  }

  /** Exactly, without any tolerance. */
  static hasSlideWidthToHeightRatioChanged(oldSize: SizeLike, newSize: SizeLike): boolean {
    return SizeUtil.w2h(oldSize) !== SizeUtil.w2h(newSize);
  }

  /** More than upright, as words along the spine are. */
  static isOnItsSide({ rotation }: CompData): boolean {
    const angle = UnitsUtil.angle2rad(rotation);
    return Math.abs(Math.sin(angle)) > Math.abs(Math.cos(angle));
  }

  /** Letters follow the page's diagonal, or its height where they run along that. */
  static getTextGrowth(component: CompData, oldSize: SizeLike, newSize: SizeLike): number {
    const measure = (page: SizeLike) =>
      AutoScaleUtil.isOnItsSide(component) ? { width: 0, height: page.height } : page;
    return AutoScaleUtil.getSlideDiagonalChangeRatio(measure(oldSize), measure(newSize));
  }

  /** A page that had no size yet changes none. */
  static getSlideDiagonalChangeRatio(oldSize: SizeLike, newSize: SizeLike): number {
    const ratio = GeometryUtil.getDiagonal(newSize) / GeometryUtil.getDiagonal(oldSize);
    return Number.isFinite(ratio) && ratio > 0 ? ratio : 1;
  }

  static isVarnelLabelFromAutoScalePerspective(component: CompData): component is VarnelLabelData {
    return VarnelLabelUtil.isVarnelLabelComponent(component);
  }

  static isSlideInSlideRange(
    slideId: string,
    range: AutoScaleSlideRange,
    { slideIds }: { slideIds?: readonly string[] | undefined },
    appModels: EditorSegments,
  ): boolean {
    switch (range) {
      case AutoScaleSlideRange.ALL:
        return true;
      case AutoScaleSlideRange.SPECIFIC_SLIDES:
        return slideIds?.includes(slideId) ?? false;
      case AutoScaleSlideRange.COVER_ONLY:
      case AutoScaleSlideRange.BLOCK_ONLY: {
        const { coverWorkspace, blockWorkspace } = appModels.project;
        const workspace = WorkspaceUtil.getWorkspace(slideId, appModels);
        return (
          !!workspace && workspace === (range === AutoScaleSlideRange.COVER_ONLY ? coverWorkspace : blockWorkspace)
        );
      }
      default:
        return false;
    }
  }
}
