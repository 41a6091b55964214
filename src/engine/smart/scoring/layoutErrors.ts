import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AutoCreationUtil } from '@/engine/smart/records/AutoCreationUtil';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ContentImageInfo } from '@/engine/smart/records/ContentImageInfo';
import { PhotoFeatureExtractionUtil } from '@/engine/smart/records/PhotoFeatureExtractionUtil';
import { getRatioMismatch } from './PhotoCollageErrorScoreUtil';
import { PhotoDPILevel, PhotoDPIUtil } from './PhotoDPIUtil';

// Each of these finds one fault of a layout; 0 is perfect. `photoIndexes` names the photo of each slot.

type Slots = readonly ContentImageInfo[];
type Photos = readonly ClusterBuildPhoto[];

/** Photos are cropped. */
export class LayoutRatioFitErrorCalculator {
  static calculateError(slots: Slots, photos: Photos, photoIndexes: readonly number[]): number {
    return sumOf(slots, ({ widthInMM, heightInMM }, index) => {
      const photo = photos[photoIndexes[index]!]!;
      return getRatioMismatch(widthInMM / heightInMM, PhotoFeatureExtractionUtil.getRatio(photo));
    });
  }
}

/** The book has shown this layout lately. */
export class RepeatedLayoutErrorCalculator {
  static calculateError(assetId: string, usedIds: readonly string[], excludedId: string | null): number {
    if (assetId === excludedId) return 1;
    const lastUse = usedIds.lastIndexOf(assetId);
    if (lastUse < 0) return 0;
    // The other half of the slide stands between the two.
    return 1 / (usedIds.length - lastUse + (excludedId ? 1 : 0));
  }
}

/** Paper stays empty. */
export class LayoutAreaCoverageErrorCalculator {
  static calculateError(slots: Slots): number {
    return 1 - sumOf(slots, getArea);
  }
}

/** Photos aren't read in the order in which they were taken. */
export class LayoutPhotosOrderErrorCalculator {
  static calculateError(photoIndexes: readonly number[], slots: Slots): number {
    const inReadingOrder = [...photoIndexes.keys()].sort((a, b) => {
      const [first, second] = [slots[a]!, slots[b]!];
      return first.y - second.y || first.x - second.x;
    });
    const read = inReadingOrder.map((index) => photoIndexes[index]!);
    return sumOf(read, (photo, index) => Math.max(0, photo - (read[index + 1] ?? photo))) / photoIndexes.length;
  }
}

/** Photos are small. */
export class LayoutComponentsSizeErrorCalculator {
  static calculateError(slots: Slots): number {
    return sumOf(slots, (slot) => (1 - getArea(slot)) ** 2);
  }
}

const DPI_ERRORS: Record<PhotoDPILevel, number> = {
  [PhotoDPILevel.HIGH]: 0,
  [PhotoDPILevel.LOW]: 1,
  [PhotoDPILevel.VERY_LOW]: 2,
};

/** Photos are enlarged too far to print well. */
export class LayoutDPIWarningErrorCalculator {
  static calculateError(
    slots: Slots,
    photos: Photos,
    photoIndexes: readonly number[],
    appModels: EditorSegments,
  ): number {
    const slideIndex = AutoCreationUtil.getExemplarySlideIdx(appModels);
    return sumOf(slots, ({ widthInMM, heightInMM }, index) => {
      const photo = photos[photoIndexes[index]!]!;
      const fillsWidth = widthInMM / heightInMM > PhotoFeatureExtractionUtil.getRatio(photo);
      const resolution = fillsWidth
        ? photo.size.width / UnitsUtil.mm2inch(widthInMM)
        : photo.size.height / UnitsUtil.mm2inch(heightInMM);
      return DPI_ERRORS[PhotoDPIUtil.getDPIBySlide(resolution, slideIndex, appModels)];
    });
  }
}

function getArea({ relativeWidth, relativeHeight }: ContentImageInfo): number {
  return relativeWidth * relativeHeight;
}

function sumOf<T>(items: readonly T[], getValue: (item: T, index: number) => number): number {
  return items.reduce((sum, item, index) => sum + getValue(item, index), 0);
}
