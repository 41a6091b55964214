/*
 * Chooses theme pages by how many photos they can take, under one maximum per page and one
 * clustering mode, both fixed at construction. Pages come from the provider that the caller passes
 * in, capacities from ThemePageUtils. When all photos must be used, a page that can't hold the
 * given count drops out; in other modes the provider's list is returned as it is.
 */
import { Range } from '@/engine/base/Range';
import { SmartClusteringMode } from '@/engine/smart/clusters/SmartClusteringMode';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import type { ThemePageType } from '@/engine/smart/records/ThemePageType';
import type { SmartThemePagesProvider } from './SmartThemePagesProvider';
import { ThemePageUtils } from './ThemePageUtils';

interface Limits {
  photosPerPage: Range;
  clusteringMode?: SmartClusteringMode | null;
}

/** Decides which theme pages a cluster may choose from, and how many of its photos a page takes. */
export class ThemePageLimiter {
  private readonly photosPerPage: Range;
  private readonly usesAllPhotos: boolean;

  constructor({ photosPerPage, clusteringMode }: Limits) {
    this.photosPerPage = photosPerPage;
    this.usesAllPhotos = clusteringMode === SmartClusteringMode.USE_ALL_PHOTOS;
  }

  getPhotosPerPage(): Range {
    return this.photosPerPage;
  }

  /** The fewest and the most photos that a page of the type shows. */
  getPhotosRange(provider: SmartThemePagesProvider, pageType: ThemePageType): Range {
    // The type needs at least one page: over an empty list Math.min gives Infinity and Math.max
    // -Infinity.
    const themePages = provider.getByPageType(pageType);
    return new Range(
      Math.min(...themePages.map(({ imageCountFrom }) => imageCountFrom)),
      Math.max(...themePages.map((themePage) => this.getCapacity(themePage))),
    );
  }

  getAvailableThemesForCurrentMode(
    provider: SmartThemePagesProvider,
    pageType: ThemePageType,
    photosCount: number,
  ): ThemePageInfo[] {
    const themePages = provider.getByPageTypeWithMinimumImagesCount(pageType, photosCount);
    return this.usesAllPhotos
      ? themePages.filter((themePage) => this.getCapacity(themePage) >= photosCount)
      : themePages;
  }

  getPotentiallyUsedPhotosCountForThemePage(themePage: ThemePageInfo, photosCount: number): number {
    // With all photos in use the count is returned unchecked, which suits pages that passed the
    // filter above. Otherwise the capacity may exceed `photosCount`.
    return this.usesAllPhotos ? photosCount : this.getCapacity(themePage);
  }

  private getCapacity(themePage: ThemePageInfo): number {
    return ThemePageUtils.getPotentiallyUsedPhotosCountForThemePage(themePage, this.photosPerPage.to);
  }
}
