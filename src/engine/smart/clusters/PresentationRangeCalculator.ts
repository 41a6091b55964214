import { NumberUtil } from '@/engine/base/NumberUtil';
import { Range } from '@/engine/base/Range';
import type { PagesSettings } from '@/engine/model/project/PagesSettings';
import { MAXIMUM_CLUSTER_SIZE } from './maximumClusterSize';

/** Below this average, a book of the fewest pages would have lone photos on its slides. */
const MINIMUM_PHOTOS_PER_CLUSTER = 2.5;

/** Turns the page counts that a photobook allows into numbers of clusters, a cluster a slide, and of photos. */
export class PresentationRangeCalculator {
  constructor(
    private readonly pagesSettings: Pick<PagesSettings, 'pagesFrom' | 'pagesTo'>,
    private readonly pagesPerSlide: number,
    private readonly areEndPapersInUse: boolean,
  ) {
    if (NumberUtil.cap(pagesPerSlide, 1, 2) !== pagesPerSlide) {
      throw new Error('Invalid pages per slide configuration');
    }
    if (areEndPapersInUse && pagesPerSlide !== 2) throw new Error('Invalid endpaper configuration');
  }

  /** Not rounded. The two end papers are no pages of the book, but they take up room on its slides. */
  getClustersCountFromPagesCount(pages: number): number {
    return (pages + (this.areEndPapersInUse ? 2 : 0)) / this.pagesPerSlide;
  }

  getClustersRangeFromPagesRange(): Range {
    const { pagesFrom, pagesTo } = this.pagesSettings;
    return new Range(this.getClustersCountFromPagesCount(pagesFrom), this.getClustersCountFromPagesCount(pagesTo));
  }

  /** `extra` photos go elsewhere, such as on the cover. */
  getMinPhotoSlotsForClustersCount(extra = 0): number {
    return Math.ceil(this.getClustersRangeFromPagesRange().from * MINIMUM_PHOTOS_PER_CLUSTER) + extra;
  }

  getMaxPhotoSlotsForClustersCount(extra = 0): number {
    const photosPerCluster = MAXIMUM_CLUSTER_SIZE / 2;
    const onEndPapers = this.areEndPapersInUse ? photosPerCluster : 0;
    const total = this.getClustersRangeFromPagesRange().to * photosPerCluster - onEndPapers + extra;
    if (total < 1) throw new Error('Photo slots must be greater than 0');
    return Math.ceil(total);
  }

  getCalculatedPhotosPerPage(): Range {
    return new Range(1, MAXIMUM_CLUSTER_SIZE / this.pagesPerSlide);
  }
}
