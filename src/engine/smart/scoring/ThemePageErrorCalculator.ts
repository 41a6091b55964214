import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { SlotAndPhotoStacking } from '@/engine/smart/records/SlotAndPhotoStacking';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import { PhotoRatioThemeErrorCalculator } from './PhotoRatioThemeErrorCalculator';
import type { ThemePageErrorCalculatorWeights } from './ThemePageErrorCalculatorWeights';
import {
  NotUsedPhotosScoreThemeErrorCalculator,
  NotUsedPhotosThemeErrorCalculator,
  PageSequenceThemeErrorCalculator,
  RepeatedPageThemeErrorCalculator,
  WorkspaceTypeThemeErrorCalculator,
} from './themePageErrors';

interface WeightedError {
  error: number;
  weight: number;
}

interface ThemePageErrors {
  repeatedLayoutError: WeightedError;
  sequenceOrderError: WeightedError;
  rejectedPhotosCountError: WeightedError;
  fixedWorkspaceError: WeightedError;
  photosScoringError: WeightedError;
  ratioAndCropError: WeightedError;
  /** The weighted sum of the others. */
  totalError: number;
}

/** Rates the theme pages that a slide may get, and remembers those that the book got. */
export class ThemePageErrorCalculator {
  /** Places in the theme, from the first to the latest. */
  readonly usedThemePagesSequence: number[] = [];

  constructor(readonly weights: ThemePageErrorCalculatorWeights) {}

  addUsedThemePageId({ sequenceIdx }: ThemePageInfo): void {
    this.usedThemePagesSequence.push(sequenceIdx);
  }

  /** 0 is perfect. Sorts the photos in place. */
  calculateError(
    page: ThemePageInfo,
    photos: ClusterBuildPhoto[],
    maxPerPage: number,
    stacking: SlotAndPhotoStacking,
    allThemePages: readonly ThemePageInfo[],
    workspacePage: WorkspacePageData | null | undefined,
  ): ThemePageErrors {
    const { weights, usedThemePagesSequence: used } = this;
    const errors = {
      repeatedLayoutError: {
        error: RepeatedPageThemeErrorCalculator.calculateError(page.sequenceIdx, used),
        weight: weights.weightForRepeatedTheme,
      },
      sequenceOrderError: {
        error: PageSequenceThemeErrorCalculator.calculateError(page, allThemePages, used),
        weight: weights.weightForThemeSequence,
      },
      rejectedPhotosCountError: {
        error: NotUsedPhotosThemeErrorCalculator.calculateError(page, photos, maxPerPage),
        weight: weights.weightForRejectedPhotosCount,
      },
      fixedWorkspaceError: {
        error: WorkspaceTypeThemeErrorCalculator.calculateError(page),
        weight: weights.weightForFixedWorkspace,
      },
      photosScoringError: {
        error: NotUsedPhotosScoreThemeErrorCalculator.calculateError(page, photos, maxPerPage),
        weight: weights.weightForPhotosScoring,
      },
      ratioAndCropError: {
        error: PhotoRatioThemeErrorCalculator.calculateError(page, photos, maxPerPage, stacking, workspacePage),
        weight: weights.weightForRatioAndCrop,
      },
    };
    const totalError = Object.values(errors).reduce((sum, { error, weight }) => sum + error * weight, 0);
    return { ...errors, totalError };
  }
}
