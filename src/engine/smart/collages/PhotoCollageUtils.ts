/*
 * Judges photos by their longer side against a threshold and filters layouts by how many fall
 * below it. Finished layouts hold fractions, so their sizes are first multiplied back into pixels
 * of the collage's rectangle. The filters keep the order of the layouts and leave the given arrays
 * untouched.
 */
import type { SizeLike } from '@/engine/base/geometryTypes';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';

type Sizes = Pick<PhotoCollageOptions, 'boundingRectSizePx' | 'workspaceSizePx'>;

/** The checks by which collages are sorted out. Micro photos are those too small to be seen well. */
export class PhotoCollageUtils {
  /**
   * With a rectangle of 1000 by 800 on a landscape page the threshold is 160 pixels. A photo of
   * 0.1 by 0.15 measures 100 by 120 and counts, while one of 0.3 by 0.1 has a side of 300 and
   * doesn't.
   */
  static getNumberOfMicroPhotosInCollage(
    { layoutInfo }: Pick<PhotoCollageLayoutInfo, 'layoutInfo'>,
    rectSize: SizeLike,
    pageSize: SizeLike,
  ): number {
    const threshold = getMicroPhotoThreshold(rectSize, pageSize);
    return layoutInfo.contentImagesInfo.filter(
      ({ relativeWidth, relativeHeight }) =>
        Math.max(relativeWidth * rectSize.width, relativeHeight * rectSize.height) < threshold,
    ).length;
  }

  static getPhotoCollagesWithoutMicroPhotos(
    layouts: readonly PhotoCollageLayoutInfo[],
    options: Sizes,
  ): PhotoCollageLayoutInfo[] {
    return layouts.filter((layout) => countMicroPhotos(layout, options) === 0);
  }

  static getPhotoCollagesWithLeastAmountOfMicroPhotos(
    layouts: readonly PhotoCollageLayoutInfo[],
    options: Sizes,
  ): PhotoCollageLayoutInfo[] {
    const counts = layouts.map((layout) => countMicroPhotos(layout, options));
    // All layouts that share the lowest count stay: counts of 2, 1 and 1 keep the last two. An
    // empty list gives Infinity here and an empty result.
    const least = Math.min(...counts);
    return layouts.filter((_, index) => counts[index] === least);
  }

  /** The first of each shape among the candidates. Without candidates, the best of all layouts. */
  static getBestUniquePhotoCollages(
    layouts: readonly PhotoCollageLayoutInfo[],
    candidates: readonly PhotoCollageLayoutInfo[],
  ): PhotoCollageLayoutInfo[] {
    if (candidates.length) {
      const ids = new Set<string>();
      // `add` returns the set, which is truthy, so a new id is noted and its layout kept in one
      // step.
      return candidates.filter(({ layoutInfo: { assetId } }) => !ids.has(assetId) && ids.add(assetId));
    }
    const [first, ...others] = layouts;
    if (!first) return [];
    // A lower score is better. On a tie the earlier layout stays, because only a strictly lower
    // one replaces it.
    return [others.reduce((best, layout) => (layout.layoutScore < best.layoutScore ? layout : best), first)];
  }

  static reportOnlyMicroPhotos(generatorName: string, photoCount: number, options: Sizes): void {
    YolEditorEventLogger.handleEvent({
      event: `[smart creation] [${generatorName}] only proposals for collages with micro photos were generated`,
      level: 'warning',
      data: {
        extra: {
          collageRect: options.boundingRectSizePx,
          pageSize: options.workspaceSizePx,
          collagePhotosCount: photoCount,
        },
      },
    });
  }
}

/** The longer side of a photo must be at least this many pixels. */
export function getMicroPhotoThreshold(rectSize: SizeLike, pageSize: SizeLike): number {
  // The page's shape picks the side, not the rectangle's: on a portrait page a rectangle of 1000
  // by 1500 gives 200, on a landscape or square one 300. `generateGoodCollages` adds the padding
  // of both sides, since it measures whole cells.
  return 0.2 * (pageSize.width < pageSize.height ? rectSize.width : rectSize.height);
}

function countMicroPhotos(layout: PhotoCollageLayoutInfo, options: Sizes): number {
  return PhotoCollageUtils.getNumberOfMicroPhotosInCollage(layout, options.boundingRectSizePx, options.workspaceSizePx);
}
