/*
 * Sums six separate errors of a layout, each multiplied by its weight, into one number for
 * comparing layouts. The list of used layout ids is the only state: it feeds the error for
 * repetition. Rating a layout does not record it, so the caller has to add the id once a layout is
 * really chosen, or later ratings will not see the repetition.
 */
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { LayoutErrorCalculatorWeights } from './LayoutErrorCalculatorWeights';
import {
  LayoutAreaCoverageErrorCalculator,
  LayoutComponentsSizeErrorCalculator,
  LayoutDPIWarningErrorCalculator,
  LayoutPhotosOrderErrorCalculator,
  LayoutRatioFitErrorCalculator,
  RepeatedLayoutErrorCalculator,
} from './layoutErrors';

/** Rates the layouts that one book may get, and remembers those that it got. */
export class LayoutErrorCalculator {
  /** From the first to the latest. */
  readonly usedLayoutsIdsSequence: string[] = [];

  constructor(readonly weights: LayoutErrorCalculatorWeights) {}

  /**
   * Ids are added in the order of use and may occur several times.
   */
  addUsedLayoutAssetId(assetId: string): void {
    this.usedLayoutsIdsSequence.push(assetId);
  }

  /** 0 is perfect. `photoIndexes` names the photo of each slot, `excludedId` the layout of the slide's other half. */
  calculateError(
    { assetId, contentImagesInfo: slots }: Pick<PhotoCollageLayoutInfo['layoutInfo'], 'assetId' | 'contentImagesInfo'>,
    photos: readonly ClusterBuildPhoto[],
    photoIndexes: readonly number[],
    excludedId: string | null,
    appModels: EditorSegments,
  ): number {
    const { weights, usedLayoutsIdsSequence } = this;
    // With the default weights a ratio error of 0.1 adds 0.3, more than the 0.2 that a photo order
    // error of 1 adds. The default weight of 0 switches area coverage off.
    return (
      LayoutRatioFitErrorCalculator.calculateError(slots, photos, photoIndexes) * weights.weightForRatioFit +
      RepeatedLayoutErrorCalculator.calculateError(assetId, usedLayoutsIdsSequence, excludedId) *
        weights.weightForRepeatedLayout +
      LayoutAreaCoverageErrorCalculator.calculateError(slots) * weights.weightForAreaCoverage +
      LayoutPhotosOrderErrorCalculator.calculateError(photoIndexes, slots) * weights.weightForPhotosOrder +
      LayoutComponentsSizeErrorCalculator.calculateError(slots) * weights.weightForComponentsSize +
      LayoutDPIWarningErrorCalculator.calculateError(slots, photos, photoIndexes, appModels) *
        weights.weightForDpiWarning
    );
  }
}
