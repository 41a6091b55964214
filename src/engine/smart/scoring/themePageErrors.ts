import { ThemePageUtils } from '@/engine/smart/pages/ThemePageUtils';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';

// Each of these finds one reason against a theme page; 0 is perfect. `maxPerPage` limits each collage.

/** The book has shown the page lately. */
export class RepeatedPageThemeErrorCalculator {
  static readonly SCORE_FOR_NOT_USED_THEME_PAGE = 0;
  static readonly MAX_AVAILABLE_SCORE_FOR_USED_THEME_PAGE = 1;

  static calculateError(sequenceIdx: number, usedSequence: readonly number[]): number {
    const lastUse = usedSequence.lastIndexOf(sequenceIdx);
    if (lastUse < 0) return this.SCORE_FOR_NOT_USED_THEME_PAGE;
    return this.MAX_AVAILABLE_SCORE_FOR_USED_THEME_PAGE / (usedSequence.length - lastUse);
  }
}

/** The page stands far behind the latest one in the theme. */
export class PageSequenceThemeErrorCalculator {
  static readonly SCORE_FOR_EMPTY_USED_SEQUENCES = 0;
  static readonly SCORE_FOR_SEQUENCE_WITH_ONLY_ONE_ELEMENT = 0;
  static readonly SCORE_FOR_IDENTICAL_PREV_AND_CURR_SEQUENCE_IDX = 1;

  static calculateError(
    { pageType, sequenceIdx }: ThemePageInfo,
    allThemePages: readonly ThemePageInfo[],
    usedSequence: readonly number[],
  ): number {
    const previous = usedSequence.at(-1);
    if (previous === undefined) return this.SCORE_FOR_EMPTY_USED_SEQUENCES;
    const pageCount = allThemePages.filter((page) => page.pageType === pageType).length;
    if (pageCount === 1) return this.SCORE_FOR_SEQUENCE_WITH_ONLY_ONE_ELEMENT;
    if (sequenceIdx === previous) return this.SCORE_FOR_IDENTICAL_PREV_AND_CURR_SEQUENCE_IDX;
    const distance = sequenceIdx - previous;
    // Negative after a page of another type that stands further behind than this type has pages.
    return (distance > 0 ? distance : distance + pageCount) / pageCount;
  }
}

/** Photos find no place. */
export class NotUsedPhotosThemeErrorCalculator {
  static readonly SCORE_FOR_ALL_USED_PHOTOS = 0;

  static calculateError(page: ThemePageInfo, photos: readonly ClusterBuildPhoto[], maxPerPage: number): number {
    const rejectedCount = countRejected(page, photos, maxPerPage);
    return rejectedCount > 0
      ? this.getScoreForRejectedPhotos(rejectedCount, photos.length)
      : this.SCORE_FOR_ALL_USED_PHOTOS;
  }

  static getScoreForRejectedPhotos(rejectedCount: number, count: number): number {
    return rejectedCount / count;
  }
}

/** Designed slots come before collages, and two filled halves before one. */
export class WorkspaceTypeThemeErrorCalculator {
  static readonly BOTH_STATIC_WORKSPACE_SCORE = 0.25;
  static readonly BOTH_DYNAMIC_WORKSPACE_SCORE = 0.5;
  static readonly PRIMARY_STATIC_WORKSPACE_SCORE = 0.1;
  static readonly PRIMARY_DYNAMIC_WORKSPACE_SCORE = 0.25;
  static readonly SECONDARY_STATIC_WORKSPACE_SCORE = 0.1;
  static readonly SECONDARY_DYNAMIC_WORKSPACE_SCORE = 0.25;
  static readonly NEITHER_DYNAMIC_AND_STATIC_WORKSPACE_SCORE = 0.7;

  static calculateError(page: ThemePageInfo): number {
    const both = page.bothWorkspaceContentImagesRect;
    const primary = page.primaryWorkspaceContentImagesRect;
    const secondary = page.secondaryWorkspaceContentImagesRect;
    if (both) return both.isFixedImagesCount ? this.BOTH_STATIC_WORKSPACE_SCORE : this.BOTH_DYNAMIC_WORKSPACE_SCORE;
    let error = primary && secondary ? 0 : this.NEITHER_DYNAMIC_AND_STATIC_WORKSPACE_SCORE;
    if (primary) {
      error += primary.isFixedImagesCount ? this.PRIMARY_STATIC_WORKSPACE_SCORE : this.PRIMARY_DYNAMIC_WORKSPACE_SCORE;
    }
    if (secondary) {
      error += secondary.isFixedImagesCount
        ? this.SECONDARY_STATIC_WORKSPACE_SCORE
        : this.SECONDARY_DYNAMIC_WORKSPACE_SCORE;
    }
    return error;
  }
}

/** Good photos find no place. */
export class NotUsedPhotosScoreThemeErrorCalculator {
  static readonly REALLY_GOOD_PHOTOS_MINIMAL_SCORE = 75;
  static readonly AVERAGE_PHOTOS_MINIMAL_SCORE = 50;
  static readonly SCORE_FOR_REMOVING_REALLY_GOOD_PHOTOS = 1;
  static readonly SCORE_FOR_REMOVING_AVERAGE_PHOTOS = 0.5;
  static readonly SCORE_FOR_REMOVING_POOR_PHOTOS = 0;
  static readonly SCORE_FOR_PHOTOS_WITH_NO_SCORE = 0;
  static readonly SCORE_FOR_ALL_USED_PHOTOS = 0;

  /** Sorts the photos in place. */
  static calculateError(page: ThemePageInfo, photos: ClusterBuildPhoto[], maxPerPage: number): number {
    if (!this.doesAllPhotosHaveScore(photos)) return this.SCORE_FOR_PHOTOS_WITH_NO_SCORE;
    const rejectedCount = countRejected(page, photos, maxPerPage);
    if (rejectedCount <= 0) return this.SCORE_FOR_ALL_USED_PHOTOS;
    return this.calculateScoresForUnusedPhotos(this.getRejectedPhotosScoreAverage(photos, rejectedCount));
  }

  static doesAllPhotosHaveScore(photos: readonly ClusterBuildPhoto[]): boolean {
    return photos.every(({ itemScore }) => itemScore);
  }

  static getRejectedPhotosScoreAverage(photos: ClusterBuildPhoto[], rejectedCount: number): number {
    photos.sort((a, b) => (b.itemScore ?? 0) - (a.itemScore ?? 0));
    return photos.slice(-rejectedCount).reduce((sum, { score }) => sum + score, 0) / rejectedCount;
  }

  static calculateScoresForUnusedPhotos(average: number): number {
    if (average > this.REALLY_GOOD_PHOTOS_MINIMAL_SCORE) return this.SCORE_FOR_REMOVING_REALLY_GOOD_PHOTOS;
    if (average > this.AVERAGE_PHOTOS_MINIMAL_SCORE) return this.SCORE_FOR_REMOVING_AVERAGE_PHOTOS;
    return this.SCORE_FOR_REMOVING_POOR_PHOTOS;
  }
}

function countRejected(page: ThemePageInfo, photos: readonly ClusterBuildPhoto[], maxPerPage: number): number {
  return photos.length - ThemePageUtils.getPotentiallyUsedPhotosCountForThemePage(page, maxPerPage);
}
