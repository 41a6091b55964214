/*
 * Estimates how many photos a theme page can take, picks the photos that stay, and reads a slide's
 * photo areas. The capacity methods use either one area over the whole slide or the areas of its
 * halves, and end in getCapacity, which counts designed slots or works out a collage from its
 * size. For reading, the split decides whether one area or two are asked for. The cover first
 * tries the page held by the global provider in SG, and is read from its slide only when that
 * gives too little.
 */
import { NumberUtil } from '@/engine/base/NumberUtil';
import { SG } from '@/engine/base/SG';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type {
  ContentImagesBoundingRect,
  SlideContentImagesBoundingRects,
} from '@/engine/smart/records/ContentImagesBoundingRect';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import { ContentImagesBoundingRectCreatorOptions } from './ContentImagesBoundingRectCreatorOptions';
import { ContentImagesBoundingRectUtil } from './ContentImagesBoundingRectUtil';

type MaybeRect = ContentImagesBoundingRect | null | undefined;

/**
 * Not the opposite of isDynamic: for a missing area both are false.
 */
const isStatic = (rect: MaybeRect) => rect?.isFixedImagesCount === true;
const isDynamic = (rect: MaybeRect) => rect?.isFixedImagesCount === false;

/** The share of a part's area, in percent, that a photo of an average collage takes. */
const PHOTO_AREA_PERCENT = 20;

/** What theme pages can take, and how they are read from slides. */
export class ThemePageUtils {
  static getPotentiallyUsedPhotosCountForThemePage(themePage: ThemePageInfo, maximumPerPage: number): number {
    // While the area over the whole slide is set, the halves aren't looked at.
    return themePage.bothWorkspaceContentImagesRect
      ? ThemePageUtils.calculatePhotosCountForBothWorkspace(themePage, maximumPerPage)
      : ThemePageUtils.calculatePhotosCountForPrimaryAndSecondaryWorkspace(themePage, maximumPerPage);
  }

  static calculatePhotosCountForBothWorkspace(themePage: ThemePageInfo, maximumPerPage: number): number {
    return getCapacity(themePage.bothWorkspaceContentImagesRect, maximumPerPage);
  }

  /** Each half is limited by itself, so that a spread takes up to twice the maximum. */
  static calculatePhotosCountForPrimaryAndSecondaryWorkspace(themePage: ThemePageInfo, maximumPerPage: number): number {
    // A half without an area adds 0, so beside an end paper the other half counts alone.
    return (
      getCapacity(themePage.primaryWorkspaceContentImagesRect, maximumPerPage) +
      getCapacity(themePage.secondaryWorkspaceContentImagesRect, maximumPerPage)
    );
  }

  /** How many photos a collage in the area holds, by its size. Margins and gaps leave room for fewer. */
  static getMaxPhotosPerPageAndGivenCIBR(
    { rect, wholeRect, dynamicLayoutMarginMM, dynamicLayoutPhotosGapMM }: ContentImagesBoundingRect,
    maximum: number,
    minimum = 1,
  ): number {
    // A half is measured against itself: 0.45 by 0.9 is 0.405 of the slide, but 0.81 of the part.
    const isHalf = wholeRect.width === 0.5 || wholeRect.height === 0.5;
    const share = (rect.width * rect.height) / (isHalf ? 0.5 : 1);
    // The divisor becomes 16 with a margin or a gap and 14 without. A share of 0.81 then gives 81
    // / 16 = 5.06, so 5 photos, or 81 / 14 = 5.79, so 6.
    const factor = dynamicLayoutMarginMM || dynamicLayoutPhotosGapMM ? 0.8 : 0.7;
    return NumberUtil.cap(Math.round((share * 100) / (PHOTO_AREA_PERCENT * factor)), minimum, maximum);
  }

  /** The photos with the best scores, in the order of the cluster. Sorts the given list by score, in place. */
  static limitOriginalClusterWithBestPhotos(photos: ClusterBuildPhoto[], count: number): ClusterBuildPhoto[] {
    // Scores 5, 2 and 8 with a count of 2 keep the first and the third photo, in that order. Among
    // equal scores the earlier one in the list wins, as the sort is stable. The second sort works
    // on the slice and leaves the given list in score order.
    photos.sort((a, b) => b.score - a.score);
    return photos.slice(0, count).sort((a, b) => a.seqIdx - b.seqIdx);
  }

  static doesBothWorkspaceStatic(themePage: ThemePageInfo): boolean {
    return isStatic(themePage.bothWorkspaceContentImagesRect);
  }

  static doesBothWorkspaceDynamic(themePage: ThemePageInfo): boolean {
    return isDynamic(themePage.bothWorkspaceContentImagesRect);
  }

  static doesPrimaryWorkspaceStatic(themePage: ThemePageInfo): boolean {
    return isStatic(themePage.primaryWorkspaceContentImagesRect);
  }

  static doesPrimaryWorkspaceDynamic(themePage: ThemePageInfo): boolean {
    return isDynamic(themePage.primaryWorkspaceContentImagesRect);
  }

  static doesSecondaryWorkspaceStatic(themePage: ThemePageInfo): boolean {
    return isStatic(themePage.secondaryWorkspaceContentImagesRect);
  }

  static doesSecondaryWorkspaceDynamic(themePage: ThemePageInfo): boolean {
    return isDynamic(themePage.secondaryWorkspaceContentImagesRect);
  }

  /** A slide whose photos reach over the fold has to be filled as a whole. */
  static getWorkspaceSplitBasedByComponentsPosition(slide: SlideData, split: WorkspaceSplit): WorkspaceSplit {
    if (split === WorkspaceSplit.JOINED) return split;
    // Halves side by side meet at x = 0.5, halves one above the other at y = 0.5.
    const isHorizontal = split === WorkspaceSplit.HORIZONTAL;
    const crossesFold = slide.getAllComponentOfType(SlideCompType.CONTENT_IMAGE).some(({ x, y, width, height }) => {
      const [start, length] = isHorizontal ? [x, width] : [y, height];
      // Rounding to hundredths forgives small overlaps: a photo that starts at 0.496 counts as
      // starting at 0.5. One that ends exactly at the fold doesn't cross it either.
      return NumberUtil.round(start, 2) < 0.5 && NumberUtil.round(start + length, 2) > 0.5;
    });
    return crossesFold ? WorkspaceSplit.JOINED : split;
  }

  static getSlideContentImagesBoundingRects(
    slide: SlideData,
    split: WorkspaceSplit,
    options: ContentImagesBoundingRectCreatorOptions,
    appModels: EditorSegments,
  ): SlideContentImagesBoundingRects {
    const read = (part: WorkspacePart) =>
      ContentImagesBoundingRectUtil.getForSlide(slide, part, split, options, appModels);
    // Either `both` or the halves are read, never a mix.
    return split === WorkspaceSplit.JOINED
      ? { primary: null, secondary: null, both: read(WorkspacePart.BOTH) }
      : { primary: read(WorkspacePart.PRIMARY), secondary: read(WorkspacePart.SECONDARY), both: null };
  }

  /** What an earlier creation knows of the cover holds. Otherwise its photos keep to the area that they have. */
  static getCoverContentImagesBoundingRect(
    slide: SlideData,
    split: WorkspaceSplit,
    appModels: EditorSegments,
  ): SlideContentImagesBoundingRects {
    const known = ThemePageUtils.getContentImagesBoundingRectFromProvider(slide.id);
    // One known half isn't enough; the slide is then read as a whole, by its split.
    if (known.both || (known.primary && known.secondary)) return known;
    const options = new ContentImagesBoundingRectCreatorOptions({
      defaultDynamicLayoutPhotosGapMM: 0,
      defaultDynamicLayoutMarginMM: 0,
      skippedNonImageComponentTypes: [],
      selectContentImageOrnamentWhenIsUsedMoreThan: 0.5,
      rectAllowToChangeForRectOccupyingMoreThanSlideArea: 0,
      rectAllowToChangeForImagesOccupyingMoreThanRectArea: 0,
      increaseContentImageBoundingRectWhenNoOtherComponents: false,
    });
    return ThemePageUtils.getSlideContentImagesBoundingRects(slide, split, options, appModels);
  }

  static getContentImagesBoundingRectFromProvider(slideId: string): SlideContentImagesBoundingRects {
    // A missing provider or page gives three nulls, which sends the cover on to being read from
    // its slide.
    const themePage = SG.smartThemePageProvider?.getThemePageForSlide(slideId);
    return {
      primary: themePage?.primaryWorkspaceContentImagesRect ?? null,
      secondary: themePage?.secondaryWorkspaceContentImagesRect ?? null,
      both: themePage?.bothWorkspaceContentImagesRect ?? null,
    };
  }
}

/**
 * Designed slots count in full, even beyond `maximum`, which limits only collages. A fixed area
 * without slots takes 0 photos.
 */
function getCapacity(rect: MaybeRect, maximum: number): number {
  if (!rect) return 0;
  return rect.isFixedImagesCount
    ? rect.contentImages.length
    : ThemePageUtils.getMaxPhotosPerPageAndGivenCIBR(rect, maximum);
}
