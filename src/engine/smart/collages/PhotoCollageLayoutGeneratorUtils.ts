/*
 * Prepares a request for collages: it brings the rectangle, gap and margin into pixels, and tells
 * whether a strategy suits the photos. The remaining values of the options are handed through
 * unchanged.
 */
import type { SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import type { LayoutLabelInfo } from '@/engine/smart/records/LayoutLabelInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { PhotoCollageInputPhotosBuilder } from './PhotoCollageInputPhotosBuilder';
import type { PhotoCollageStrategy } from './PhotoCollageStrategy';

export class PhotoCollageLayoutGeneratorUtils {
  static getPhotoCollageOptions(
    boundingRect: ContentImagesBoundingRect,
    workspaceSizePx: SizeLike,
    slideId: string,
    labelsInfoFromTheme: LayoutLabelInfo[],
    { productFamily: { dpi } }: EditorSegments,
  ): PhotoCollageOptions {
    const { rect, dynamicLayoutPhotosGapMM, dynamicLayoutMarginMM, imagesRotationInfo, hasVarnelLabel } = boundingRect;
    // The rectangle's sides are fractions of the workspace: 0.5 by 0.8 on 2000 by 1000 pixels
    // gives 1000 by 800. The gap is halved because each of two neighbouring cells keeps its own
    // padding, so a gap of 4 mm becomes 2 mm on either side. The margin stays whole, as it is
    // taken off at each edge.
    return {
      boundingRectSizePx: { width: rect.width * workspaceSizePx.width, height: rect.height * workspaceSizePx.height },
      paddingPx: UnitsUtil.mm2px(dynamicLayoutPhotosGapMM / 2, dpi),
      marginPx: UnitsUtil.mm2px(dynamicLayoutMarginMM, dpi),
      projectDPI: dpi,
      slideId,
      imagesRotationInfo,
      labelsInfoFromTheme,
      workspaceSizePx,
      hasVarnelLabel,
    };
  }

  /** A strategy that squares photos needs one that may be cropped to a square. */
  static checkDoesSelectedStrategyCanBeUsed(
    photos: readonly ClusterBuildPhoto[],
    strategy: PhotoCollageStrategy | null | undefined,
  ): boolean {
    // No strategy, or one that squares nothing, suits any list, even an empty one. For the others
    // `checkPhotoCanBeSquare` accepts every photo, so only an empty list is refused.
    if (!strategy?.squaresPhotos) return true;
    return PhotoCollageInputPhotosBuilder.getPhotosCanHaveAppliedSquareAspectRatio(photos).length > 0;
  }
}
