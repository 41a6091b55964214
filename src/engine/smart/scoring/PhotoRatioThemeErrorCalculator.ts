/*
 * Rates how badly the fixed slots of a theme page would crop a cluster's photos. The photos are
 * first cut down to the number that the page can use, then shared out over its areas, and the
 * stacking decides which photo meets which slot. Areas without fixed slots cost nothing, because
 * their collage is made to suit the photos later.
 */
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { ThemePageUtils } from '@/engine/smart/pages/ThemePageUtils';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import type { SlotAndPhotoStacking } from '@/engine/smart/records/SlotAndPhotoStacking';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import { PhotoCollageErrorScoreUtil } from './PhotoCollageErrorScoreUtil';

type Photos = readonly ClusterBuildPhoto[];

/** The designed slots of a theme page crop its photos. */
export class PhotoRatioThemeErrorCalculator {
  static readonly SCORE_FOR_DYNAMIC_WORKSPACE = 0;

  /** Sorts the photos in place. */
  static calculateError(
    page: ThemePageInfo,
    photos: ClusterBuildPhoto[],
    maxPerPage: number,
    stacking: SlotAndPhotoStacking,
    workspacePage: WorkspacePageData | null | undefined,
  ): number {
    const count = ThemePageUtils.getPotentiallyUsedPhotosCountForThemePage(page, maxPerPage);
    const kept = ThemePageUtils.limitOriginalClusterWithBestPhotos(photos, count);
    // Unless told otherwise, an area is rated with all kept photos. A missing area and one without
    // fixed slots both give 0.
    const rate = (rect: ContentImagesBoundingRect | null, choose: (slotCount: number) => Photos = () => kept) => {
      if (!rect?.isFixedImagesCount) return this.SCORE_FOR_DYNAMIC_WORKSPACE;
      return this.calculateTotalError(rect, choose(rect.contentImages.length), stacking, workspacePage);
    };

    const primary = page.primaryWorkspaceContentImagesRect;
    const secondary = page.secondaryWorkspaceContentImagesRect;
    // An area over the whole slide takes precedence over the halves.
    if (page.bothWorkspaceContentImagesRect) return rate(page.bothWorkspaceContentImagesRect);
    if (!primary || !secondary) return rate(primary ?? secondary);
    // The first half takes photos from the front and the second from the back: of 5 photos, halves
    // with 2 and 3 slots get the first 2 and the last 3. Math.max matters with few photos, since a
    // negative start would make slice count from the end.
    return (
      rate(primary, (slotCount) => kept.slice(0, slotCount)) +
      rate(secondary, (slotCount) => kept.slice(Math.max(0, kept.length - slotCount)))
    );
  }

  static calculateTotalError(
    { contentImages }: Pick<ContentImagesBoundingRect, 'contentImages'>,
    photos: Photos,
    stacking: SlotAndPhotoStacking,
    workspacePage: WorkspacePageData | null | undefined,
  ): number {
    const page = workspacePage?.contentRectMM;
    if (!page) throw new Error('workspacePageContentRect is not defined');
    // Slots are stored as fractions of the page, which hide their true shape: 0.5 by 0.5 on a page
    // of 300 by 200 mm is 150 by 100 mm, a ratio of 1.5.
    const slots = contentImages.map(({ id, x, y, width, height, rotation }) => ({
      id,
      x,
      y,
      relativeWidth: width,
      relativeHeight: height,
      widthInMM: width * page.width,
      heightInMM: height * page.height,
      rotation,
    }));
    const permutation = stacking.getPermutation(slots, photos);
    return slots.reduce((sum, { widthInMM, heightInMM }, index) => {
      // The index -1 finds no photo, so an empty slot adds nothing to the error.
      const photo = photos[permutation[index] ?? -1];
      if (!photo) return sum;
      const slot = { width: widthInMM, height: heightInMM };
      return sum + PhotoCollageErrorScoreUtil.getPhotoRatioToCompRatioErrorScore(photo.size, slot);
    }, 0);
  }
}
