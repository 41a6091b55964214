/*
 * Picks a frame from the theme for the photos of each part of a slide and writes it into the
 * layout data it is given. The slide's own theme page is tried before the page it is based on, and
 * within a page the ornaments at the part's position before those elsewhere. The first group with
 * enough photo slots ends the search. Which of its ornaments wins depends on the room between the
 * photos and on a score.
 */
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { SmartThemePagesProvider } from '@/engine/smart/pages/SmartThemePagesProvider';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';
import { themePageContentImageRectsNames } from '@/engine/smart/records/ThemePageContentImageRectsNames';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import type { LayoutOrnamentsFitCalculator } from './LayoutOrnamentsFitCalculator';
import { getLayoutParts, type SlideLayoutModification } from './SlideLayoutModification';
import { WORST_SCORE } from './SmartOrnamentData';
import { withoutMissingFrame } from './withoutMissingFrame';

type Ornaments = readonly (ContentImageOrnament | null)[];

/** What a theme page has in its primary, its secondary and its whole part. */
interface ThemePageSummary {
  /**
   * Both arrays go by the part's position, in the order of the shared list of names, so that list
   * must match the order of the layout parts.
   */
  pageOrnamentsArray: Ornaments[];
  /** Its photo slots. */
  pageCIsCountData: number[];
}

interface Collaborators {
  themePageProvider: SmartThemePagesProvider;
  layoutOrnamentsFitCalculator: LayoutOrnamentsFitCalculator;
}

/** Stands for the inner slides: after the cover and the first spread. */
const EXEMPLARY_SLIDE = 2;

/** Finds the one ornament that all photos of a collage get, unless they get one each. */
export class DynamicFrameExtender implements SlideLayoutModification {
  constructor(private readonly collaborators: Collaborators) {}

  modifySlideLayouts(slideLayoutData: SlideLayoutData, appModels: EditorSegments): void {
    const { themePageProvider } = this.collaborators;
    const ownPage = themePageProvider.getThemePageForSlideWithHistoryLookup(slideLayoutData.themePage.slide.id);
    const baseId = ownPage?.creationSource.baseThemePageId;
    const basePage = baseId ? themePageProvider.getThemePageByKey(baseId) : undefined;
    // Either page may be missing. Its summary then holds empty lists and is passed over without a
    // special case.
    const summaries = [this.getThemePageData(ownPage), this.getThemePageData(basePage)];
    getLayoutParts(slideLayoutData).forEach((part, position) => {
      // Set before the return below, so that parts without a photo rectangle get their name as
      // well.
      part.workspaceName = themePageContentImageRectsNames[position];
      const rect = part.layoutAssigment?.contentImagesBoundingRect;
      if (!rect || part.layoutAssigment?.singlePhotoStretchedToWholeSlide) return;
      const { contentImageOrnamentToUse } = rect;
      // A bitmap frame chosen earlier goes if it lacks room, and the part stays without an
      // ornament when the search finds no group. A choice that may stay can still be replaced by
      // the search.
      if (
        contentImageOrnamentToUse?.bitmapFrame &&
        !this.doesOrnamentFitInWorkspace(contentImageOrnamentToUse, getFrameRoom(part))
      ) {
        rect.contentImageOrnamentToUse = null;
      }
      // Stops at the first page that answers true, so the base page only counts when the slide's
      // own page has nothing to use.
      summaries.some((summary) => this.processLayoutForThemePageData(summary, part, position, appModels));
    });
  }

  /** The part's own ornaments come first, then those of the page's other parts. Answers whether any could be had. */
  processLayoutForThemePageData(
    { pageOrnamentsArray, pageCIsCountData }: ThemePageSummary,
    part: LayoutPartData,
    position: number,
    appModels: EditorSegments,
  ): boolean {
    const own = pageOrnamentsArray[position]!.filter(isVisible);
    // Ornaments are compared as objects, not by content: an equal but separate one from another
    // part still counts among the others.
    const others = pageOrnamentsArray.flat().filter((ornament) => isVisible(ornament) && !own.includes(ornament));
    const ownCount = pageCIsCountData[position]!;
    // Starts below zero to leave the part's own slots out: for counts of 2, 1 and 3 at position 0,
    // -2 + 6 gives 4.
    const otherCount = pageCIsCountData.reduce((sum, count) => sum + count, -ownCount);
    for (const [ornaments, slotCount] of [
      [own, ownCount],
      [others, otherCount],
    ] as [ContentImageOrnament[], number][]) {
      // Own ornaments with too few slots don't end the search, as the other parts may have enough
      // together.
      if (!this.shouldModifyWorkspacePart(part, ornaments, slotCount)) continue;
      this.modifyWorkspacePart(part, ornaments, appModels);
      // The group counts as used from here on, even if none of its ornaments had room and null was
      // written.
      return true;
    }
    return false;
  }

  getThemePageData(themePage: ThemePageInfo | undefined): ThemePageSummary {
    // The fixed list of names gives one entry for each position even when the page or a rectangle
    // is missing, so a lookup by position finds a list.
    const rects = themePageContentImageRectsNames.map((name) => themePage?.[name]);
    return {
      pageOrnamentsArray: rects.map((rect) => rect?.contentImagesOrnaments ?? []),
      pageCIsCountData: rects.map((rect) => rect?.contentImages.length ?? 0),
    };
  }

  /** The theme must have had as many slots as the collage has components, captions included. */
  shouldModifyWorkspacePart(
    { layoutAssigment, layoutComponents }: LayoutPartData,
    ornaments: Ornaments,
    slotCount: number,
  ): boolean {
    if (!layoutAssigment?.contentImagesBoundingRect || layoutAssigment.singlePhotoStretchedToWholeSlide) return false;
    // A part with two photos and a caption needs three slots or more. Unknown components count as
    // none.
    return ornaments.length > 0 && slotCount >= (layoutComponents?.length ?? 0);
  }

  modifyWorkspacePart(
    part: LayoutPartData,
    ornaments: readonly ContentImageOrnament[],
    appModels: EditorSegments,
  ): void {
    const rect = part.layoutAssigment?.contentImagesBoundingRect;
    if (!rect || !ornaments.length) return;
    // The list is not sorted with the best in front: its first entry is the earliest one that
    // qualifies. Null replaces an earlier choice if the list is empty.
    const [first] = this.getProperOrnamentsForLayoutSortedByScore(ornaments, part, appModels);
    rect.contentImageOrnamentToUse = first ?? null;
  }

  /** Whether the frame image has room between the photos. */
  doesOrnamentFitInWorkspace(ornament: ContentImageOrnament, frameRoomMM: number): boolean {
    const { framePhotoGapMM } = this.collaborators.layoutOrnamentsFitCalculator.getOrnamentData(ornament);
    // An ornament without a bitmap frame gets false here, however much room there is. An unknown
    // gap counts as 0.
    return Boolean(ornament.bitmapFrame) && (framePhotoGapMM ?? 0) <= frameRoomMM;
  }

  /** The ornaments that have room, each better than the one before it. The first that has room counts most. */
  getProperOrnamentsForLayoutSortedByScore(
    ornaments: readonly ContentImageOrnament[],
    part: LayoutPartData,
    appModels: EditorSegments,
  ): ContentImageOrnament[] {
    const slots = part.layoutAssigment?.contentImagesBoundingRect?.contentImages ?? [];
    const frameRoom = getFrameRoom(part);
    // Rises while the filter runs, so the order of the ornaments matters. Scores of 3, 2 and 5,
    // all above the worst and all with room, keep the first and the third.
    let best = WORST_SCORE;
    return ornaments.filter((ornament) => {
      const data = this.collaborators.layoutOrnamentsFitCalculator.getOrnamentData(ornament);
      // An ornament is worth what it scores on its best slot. Without slots it gets the worst
      // score, which the next check refuses.
      const score = Math.max(
        WORST_SCORE,
        ...slots.map((slot) => data.getFrameScoreForContentImage(slot, EXEMPLARY_SLIDE, appModels)),
      );
      // The gap must be smaller than the room, so a room of 0 refuses even an ornament without a
      // gap. A refused ornament must not raise the bar for the next, which is why the score is
      // stored afterwards.
      if (score <= best || (data.framePhotoGapMM ?? 0) >= frameRoom || data.emptyOrnament) return false;
      best = score;
      return true;
    });
  }
}

function isVisible(ornament: ContentImageOrnament | null): ornament is ContentImageOrnament {
  // Ornaments with a mask are left out, even if they have a frame too.
  if (!ornament || ornament.maskId) return false;
  const { bitmapFrame, simpleFrame } = withoutMissingFrame(ornament);
  // A bitmap frame needs an id and a simple frame a thickness above 0. One of the two is enough.
  return Boolean(bitmapFrame?.bitmapFrameId) || (simpleFrame?.sizeInMM ?? 0) > 0;
}

/** In millimetres. */
function getFrameRoom({ layoutAssigment, layoutPhotosData, smallestGapBetweenContentImages }: LayoutPartData): number {
  const gap = smallestGapBetweenContentImages;
  // With several photos the larger side of the smallest gap counts: 4 × 6 gives 6. An unknown gap
  // gives 0, not the margin, which only serves a part with one photo or none.
  if ((layoutPhotosData?.length ?? 0) > 1) return gap ? Math.max(gap.width, gap.height) : 0;
  return layoutAssigment?.contentImagesBoundingRect?.dynamicLayoutMarginMM ?? 0;
}
