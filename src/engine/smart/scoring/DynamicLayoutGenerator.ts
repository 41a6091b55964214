/*
 * Collects collages from the registered generators, rates each by its cropping and empty paper,
 * and narrows them down to a few distinct ones. Generators have to be registered before the first
 * request, since a request walks the list as it stands. Scores are errors, so sorting ascending
 * puts the best first. The photo slots become real components only for the collages that survive
 * the selection.
 */
import { ArrayUtil } from '@/engine/base/ArrayUtil';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { PhotoCollageConsts } from '@/engine/smart/collages/PhotoCollageConsts';
import type { PhotoCollageLayoutGenerator } from '@/engine/smart/collages/PhotoCollageLayoutGenerator';
import type { PhotoCollageStrategy } from '@/engine/smart/collages/PhotoCollageStrategy';
import { PhotoCollageUtils } from '@/engine/smart/collages/PhotoCollageUtils';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import { PhotoCollageErrorScoreUtil } from './PhotoCollageErrorScoreUtil';
import { PhotoCollagesQuantityCalculator, type QuantityOfGeneratedLayouts } from './PhotoCollagesQuantityCalculator';

interface LayoutGeneratorRegistration {
  generator: PhotoCollageLayoutGenerator;
  quantityOfGeneratedLayouts: QuantityOfGeneratedLayouts;
  /** Multiplies the errors of these layouts: below 1 it favours them. */
  weightOfErrorScore: number;
  /**
   * Passed on to the generator as it is, null included.
   */
  collageGeneratingStrategy: PhotoCollageStrategy | null;
}

type Photos = readonly ClusterBuildPhoto[];

const WORST_GOOD_SCORE = 1;

/** Asks every registered generator for collages and keeps a few good ones. */
export class DynamicLayoutGenerator {
  readonly generators: LayoutGeneratorRegistration[] = [];

  register(
    generator: PhotoCollageLayoutGenerator,
    quantityOfGeneratedLayouts: QuantityOfGeneratedLayouts,
    weightOfErrorScore: number = PhotoCollageConsts.defaultPhotoCollageGeneratorErrorWeight,
    collageGeneratingStrategy: PhotoCollageStrategy | null = null,
  ): void {
    this.generators.push({
      generator,
      quantityOfGeneratedLayouts,
      weightOfErrorScore,
      collageGeneratingStrategy,
    });
  }

  /** Collages of different shapes, the best first, with their photo slots. At least one, unless there are no photos. */
  generateBestLayouts(
    photos: Photos,
    options: PhotoCollageOptions,
    maximum: number = PhotoCollageConsts.defaultMaxNumberOfGeneratedCollages,
  ): PhotoCollageLayoutInfo[] {
    if (!photos.length) return [];
    let layouts: PhotoCollageLayoutInfo[] = [];
    // The gaps can be wider than the rectangle has room for. Photos side by side are better than none.
    for (const share of [1, 0.5, 0]) {
      const spacing = { marginPx: options.marginPx * share, paddingPx: options.paddingPx * share };
      layouts = this.generateLayouts(photos, { ...options, ...spacing }, maximum).flat();
      if (layouts.length) break;
    }
    const best = this.selectBestCollages(sortByScore(layouts), maximum, photos, options);
    // This appends to the components, so it must run once per collage; a second run would add
    // every slot again.
    this.createContentImagesFromContentImagesInfo(best);
    return best;
  }

  /** One list a registration. */
  generateLayouts(photos: Photos, options: PhotoCollageOptions, maximum: number): PhotoCollageLayoutInfo[][] {
    // The wanted number depends on the registration: for a maximum of 4, MIDDLE asks for 2
    // collages and MIN for 1. Together the generators may return more than the maximum, which the
    // selection cuts down later.
    return this.generators.map((registration) => {
      const { generator, quantityOfGeneratedLayouts, weightOfErrorScore, collageGeneratingStrategy } = registration;
      const layouts = generator.getSomeGoodPhotoCollagesWithInfo(
        photos,
        PhotoCollagesQuantityCalculator.calculateCollagesQuantity(maximum, quantityOfGeneratedLayouts),
        options,
        collageGeneratingStrategy,
      );
      for (const layout of layouts) {
        // The generator's own score is overwritten here, so that collages of different generators
        // compare on one scale. An error of 0.4 with a weight of 0.7 becomes 0.28.
        layout.layoutScore = this.calculateLayoutTotalError(photos, layout, options) * weightOfErrorScore;
        layout.weightOfGeneratorErrorScore = weightOfErrorScore;
      }
      return layouts;
    });
  }

  /** What the slots crop away and the paper that they leave empty. */
  calculateLayoutTotalError(
    photos: Photos,
    { layoutInfo, componentsMap }: PhotoCollageLayoutInfo,
    { boundingRectSizePx, marginPx }: PhotoCollageOptions,
  ): number {
    // Slot sizes are fractions of the rectangle inside the margins, so the margin comes off on
    // both sides before they are scaled.
    const width = boundingRectSizePx.width - 2 * marginPx;
    const height = boundingRectSizePx.height - 2 * marginPx;
    let ratioError = 0;
    let coveredArea = 0;
    for (const { id, relativeWidth, relativeHeight } of layoutInfo.contentImagesInfo) {
      const slot = { width: relativeWidth * width, height: relativeHeight * height };
      const photo = photos.find((candidate) => candidate.id === componentsMap.get(id));
      // A slot without a known photo adds no cropping error, but its area still counts as covered.
      if (photo) ratioError += PhotoCollageErrorScoreUtil.getPhotoRatioToCompRatioErrorScore(photo.size, slot);
      coveredArea += slot.width * slot.height;
    }
    // The area is measured against the whole rectangle, so margins count as empty paper. In a
    // rectangle of 100 by 100 with a margin of 10, one slot over the full inner 80 by 80 leaves an
    // error of 0.36 even if its photo fits exactly. Overlapping slots are counted twice.
    return ratioError + 1 - coveredArea / (boundingRectSizePx.width * boundingRectSizePx.height);
  }

  selectBestCollages(
    sortedLayouts: readonly PhotoCollageLayoutInfo[],
    maximum: number,
    photos: Photos,
    options: PhotoCollageOptions,
  ): PhotoCollageLayoutInfo[] {
    let candidates = PhotoCollageUtils.getPhotoCollagesWithoutMicroPhotos(sortedLayouts, options);
    // If every collage has photos that are too small, those with the fewest of them are taken, so
    // that the request does not end empty for this reason.
    if (!candidates.length) {
      PhotoCollageUtils.reportOnlyMicroPhotos('DynamicLayoutGenerator', photos.length, options);
      candidates = PhotoCollageUtils.getPhotoCollagesWithLeastAmountOfMicroPhotos(sortedLayouts, options);
    }
    const good = candidates.filter(({ layoutScore }) => layoutScore < WORST_GOOD_SCORE);
    const unique = PhotoCollageUtils.getBestUniquePhotoCollages(sortedLayouts, good);
    // Shuffling before the cut leaves it to chance which of the unique collages are kept when
    // there are more than the maximum. The same request can therefore give different results. The
    // final sort only orders the ones that were kept.
    ArrayUtil.shuffleArray(unique);
    return sortByScore(unique.slice(0, maximum));
  }

  createContentImagesFromContentImagesInfo(layouts: readonly PhotoCollageLayoutInfo[]): void {
    for (const { layoutInfo } of layouts) {
      for (const { id, x, y, relativeWidth: width, relativeHeight: height, rotation } of layoutInfo.contentImagesInfo) {
        layoutInfo.components.push(Object.assign(new ContentImageData(), { id, x, y, width, height, rotation }));
      }
    }
  }
}

/**
 * Sorts the given array itself. Both callers pass a fresh one, from flat() or slice().
 */
function sortByScore(layouts: PhotoCollageLayoutInfo[]): PhotoCollageLayoutInfo[] {
  return layouts.sort((a, b) => a.layoutScore - b.layoutScore);
}
