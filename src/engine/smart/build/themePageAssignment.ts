/*
 * Turns a cluster of photos into the data from which one slide is built. It chooses a theme page,
 * cuts the cluster down to what the page has room for, and fills the area over both halves and
 * then the halves themselves, through designed slots where their number is fixed and through a
 * collage elsewhere. The tools remember used pages and collages from call to call, so the order in
 * which slides are handled affects the later ones.
 */
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { ThemePageUtils } from '@/engine/smart/pages/ThemePageUtils';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import { LayoutAssignmentStrategy } from '@/engine/smart/records/LayoutAssignmentStrategy';
import type { SlidePositionInfo } from '@/engine/smart/records/SlidePositionInfo';
import type { ThemePageBasedSlideBuildData } from '@/engine/smart/records/ThemePageBasedSlideBuildData';
import { ThemePageCreationSourceType, type ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import { ThemePageType } from '@/engine/smart/records/ThemePageType';
import type { WorkspacePartAssignment } from '@/engine/smart/records/WorkspacePartAssignment';
import type { AssignmentTools, CollagesCountFunction } from './AssignmentTools';
import { getBestLayoutForContentImagesBoundingRect } from './collageChoice';

/** A theme page and the photos of the cluster that it has room for. */
interface ThemePageChoice {
  themePage: ThemePageInfo;
  /**
   * The halves are cut from this list by position, so its order decides which side a photo lands
   * on.
   */
  limitedPhotos: ClusterBuildPhoto[];
  positionInfo: SlidePositionInfo;
}

/**
 * A half is null if the page has no photo area there, or if a split gave only one collage.
 */
type Halves = Record<'primary' | 'secondary', WorkspacePartAssignment | null>;

export function createSlideBuildDataForWholeSlide(
  tools: AssignmentTools,
  photos: ClusterBuildPhoto[],
  positionInfo: SlidePositionInfo,
  getCollagesCount: CollagesCountFunction,
  appModels: EditorSegments,
): ThemePageBasedSlideBuildData | null {
  // Returning before the choice of a page keeps a cover out of the record of used pages.
  if (positionInfo.isSlideCover) return null;
  const themePage = chooseThemePage(tools, photos, positionInfo, appModels);
  if (!themePage) return null;
  // One photo can't fill two collages. This is only reported: the build goes on, and
  // splitOverCollages leaves the second half null.
  if (
    photos.length === 1 &&
    ThemePageUtils.doesPrimaryWorkspaceDynamic(themePage) &&
    ThemePageUtils.doesSecondaryWorkspaceDynamic(themePage)
  ) {
    warn('[autocreation] AssignThemePageToCluster try to split 1 photo cluster');
  }
  // The page may hold fewer photos than the cluster has. Those dropped here are in neither half of
  // the result.
  const capacity = tools.themePageLimiter.getPotentiallyUsedPhotosCountForThemePage(themePage, photos.length);
  const limitedPhotos = ThemePageUtils.limitOriginalClusterWithBestPhotos(photos, capacity);
  const choice = { themePage, limitedPhotos, positionInfo };
  // In this order: every collage that is chosen makes its like less welcome.
  const both = getBothWorkspacePhotosAssigment(tools, choice, getCollagesCount, appModels);
  const { primary, secondary } = getPrimaryAndSecondaryWorkspacePhotosAssigment(
    tools,
    choice,
    getCollagesCount,
    appModels,
  );
  return {
    themePage,
    primaryLayoutAssigment: primary,
    secondaryLayoutAssigment: secondary,
    bothLayoutAssigment: both,
    ornamentsFromLayoutModifiers: tools.layoutPostCreationEditor.layoutModified,
  };
}

/**
 * The order of the checks settles the overlaps: an only cluster is first and last at once and gets
 * the first end page. Without end papers, both ends of the book get ordinary pages.
 */
function getThemePageTypeForActualBuildStep(positionInfo: SlidePositionInfo): ThemePageType {
  const { isSlideCover, isCoverOnlyBook, isFirstCluster, isLastCluster, useEndPapers } = positionInfo;
  if (isSlideCover || isCoverOnlyBook) return ThemePageType.COVER;
  if (isFirstCluster && useEndPapers) return ThemePageType.FIRST_END_PAGE;
  if (isLastCluster && useEndPapers) return ThemePageType.LAST_END_PAGE;
  return ThemePageType.PAGE;
}

/** Not made for an earlier slide that no design suited. */
function isDesigned({ creationSource }: ThemePageInfo): boolean {
  return creationSource.creationSourceType === ThemePageCreationSourceType.FROM_SLIDE;
}

/** Remembers the choice, so that the next slides look different. */
function chooseThemePage(
  tools: AssignmentTools,
  photos: ClusterBuildPhoto[],
  positionInfo: SlidePositionInfo,
  appModels: EditorSegments,
): ThemePageInfo | null {
  const { themePageProvider, themePageErrorCalculator, themePageLimiter } = tools;
  const pageType = getThemePageTypeForActualBuildStep(positionInfo);
  const photosCount = photos.length;
  // Both searches below weigh their candidates in the same way and differ only in which pages they
  // admit.
  const pickBest = (candidates: readonly ThemePageInfo[]) =>
    getBestThemePage(tools, candidates, photos, themePageLimiter.getPhotosPerPage().to, positionInfo.workspacePage);

  // First try: pages of the right type that suit this number of photos.
  const available = themePageLimiter.getAvailableThemesForCurrentMode(themePageProvider, pageType, photosCount);
  const best = pickBest(available.filter(isDesigned));
  if (best) {
    themePageErrorCalculator.addUsedThemePageId(best);
    return best;
  }
  // Every page shows more photos than there are, or fewer.
  const base = pickBest(themePageProvider.getByPageType(pageType).filter(isDesigned));
  if (!base) return null;
  // The base is recorded, not the page made from it, so that using the same design again still
  // counts as a repetition.
  themePageErrorCalculator.addUsedThemePageId(base);
  return themePageProvider.createUniversalBasedOnThemePage(base, photosCount, appModels);
}

/** The first of the pages with the lowest error. */
function getBestThemePage(
  { themePageProvider, themePageErrorCalculator, slotAndPhotosStacking }: AssignmentTools,
  candidates: readonly ThemePageInfo[],
  photos: ClusterBuildPhoto[],
  maximumPhotosPerPage: number,
  workspacePage: WorkspacePageData | null | undefined,
): ThemePageInfo | null {
  const allThemePages = themePageProvider.getAllThemePages();
  let best: ThemePageInfo | null = null;
  let lowestError = Number.MAX_SAFE_INTEGER;
  for (const candidate of candidates) {
    const { totalError } = themePageErrorCalculator.calculateError(
      candidate,
      photos,
      maximumPhotosPerPage,
      slotAndPhotosStacking,
      allThemePages,
      workspacePage,
    );
    // Written as a negation so that an error of NaN is skipped too. A tie keeps the earlier page:
    // of the errors 3, 2 and 2, the second wins. Without candidates the result stays null, which
    // sends chooseThemePage on to its second try.
    if (!(totalError < lowestError)) continue;
    best = candidate;
    lowestError = totalError;
  }
  return best;
}

function getBothWorkspacePhotosAssigment(
  tools: AssignmentTools,
  choice: ThemePageChoice,
  getCollagesCount: CollagesCountFunction,
  appModels: EditorSegments,
): WorkspacePartAssignment | null {
  const { themePage, limitedPhotos } = choice;
  // All photos go to the shared area undivided; a page without one gives null.
  return fillPart(tools, choice, themePage.bothWorkspaceContentImagesRect, limitedPhotos, getCollagesCount, appModels);
}

/** Photos keep their order: the first ones go to the primary half. */
function getPrimaryAndSecondaryWorkspacePhotosAssigment(
  tools: AssignmentTools,
  choice: ThemePageChoice,
  getCollagesCount: CollagesCountFunction,
  appModels: EditorSegments,
): Halves {
  const { themePage, limitedPhotos } = choice;
  const { primaryWorkspaceContentImagesRect: primary, secondaryWorkspaceContentImagesRect: secondary } = themePage;
  // With two flexible halves there is no slot count to divide by, so the choice of collages
  // decides the split.
  if (primary && secondary && !primary.isFixedImagesCount && !secondary.isFixedImagesCount) {
    return splitOverCollages(tools, choice, primary, secondary, getCollagesCount, appModels);
  }
  // If the page has just one half, it gets all photos, and fillPart returns null for the other.
  let primaryPhotos = limitedPhotos;
  let secondaryPhotos = limitedPhotos;
  if (primary && secondary) {
    // The half with designed slots sets the border. Two slots on the primary side take photos 0
    // and 1; two on the secondary side leave the primary 6 - 2 = 4 of six photos. Without the
    // lower limit of 0, three photos and four secondary slots would give -1, and slice(0, -1)
    // would send two photos to the primary half instead of none.
    const border = primary.isFixedImagesCount
      ? primary.contentImages.length
      : Math.max(0, limitedPhotos.length - secondary.contentImages.length);
    primaryPhotos = limitedPhotos.slice(0, border);
    secondaryPhotos = limitedPhotos.slice(border);
  }
  // The primary half is filled first, so its collage already counts when that of the secondary
  // half is chosen.
  return {
    primary: fillPart(tools, choice, primary, primaryPhotos, getCollagesCount, appModels),
    secondary: fillPart(tools, choice, secondary, secondaryPhotos, getCollagesCount, appModels),
  };
}

function splitOverCollages(
  tools: AssignmentTools,
  { themePage, limitedPhotos, positionInfo }: ThemePageChoice,
  primary: ContentImagesBoundingRect,
  secondary: ContentImagesBoundingRect,
  getCollagesCount: CollagesCountFunction,
  appModels: EditorSegments,
): Halves {
  const assignments = getBestLayoutForContentImagesBoundingRect(
    tools,
    limitedPhotos,
    LayoutAssignmentStrategy.SPLIT,
    positionInfo.slideId,
    themePage,
    getCollagesCount,
    { forMainContentImagesBoundingRect: primary, forAdditionalContentImagesBoundingRect: secondary },
    appModels,
  );
  // A single photo gives a single collage.
  const [first = null, second = null] = Array.isArray(assignments) ? assignments : [assignments];
  return { primary: first, secondary: second };
}

function fillPart(
  tools: AssignmentTools,
  { themePage, positionInfo }: ThemePageChoice,
  rect: ContentImagesBoundingRect | null,
  photos: ClusterBuildPhoto[],
  getCollagesCount: CollagesCountFunction,
  appModels: EditorSegments,
): WorkspacePartAssignment | null {
  if (!rect) return null;
  // Designed slots need no layout: the map from slots to photos is the whole assignment.
  if (rect.isFixedImagesCount) {
    return {
      layoutAssetId: null,
      layoutJSON: null,
      componentsMap: createContentImagePhotoSlotMap(tools, photos, rect.contentImages),
      contentImagesBoundingRect: null,
      singlePhotoStretchedToWholeSlide: false,
    };
  }
  // One area and no split, so a single assignment is wanted; if a list comes back, its first entry
  // is used.
  const assignment = getBestLayoutForContentImagesBoundingRect(
    tools,
    photos,
    LayoutAssignmentStrategy.NO_SPLIT,
    positionInfo.slideId,
    themePage,
    getCollagesCount,
    { forMainContentImagesBoundingRect: rect, forAdditionalContentImagesBoundingRect: null },
    appModels,
  );
  return Array.isArray(assignment) ? assignment[0]! : assignment;
}

/** Photo ids by the ids of the designed slots that show them. */
function createContentImagePhotoSlotMap(
  { slotAndPhotosStacking }: Pick<AssignmentTools, 'slotAndPhotosStacking'>,
  photos: readonly ClusterBuildPhoto[],
  slots: readonly ContentImageData[],
): Map<string, string> {
  // A mismatch is reported but doesn't stop the build: slots without a photo stay out of the map,
  // and surplus photos find no place.
  if (slots.length !== photos.length) {
    warn(
      `[autocreation] AssignThemePageToCluster during createContentImagePhotoSlotMap invalid count - ${slots.length} comps vs ${photos.length} photos to assign`,
    );
  }
  // The slots pass on their size as fractions only. With the millimetres at 0, the permutation
  // can't go by physical size.
  const places = slots.map(({ id, x, y, width, height, rotation }) => ({
    id,
    x,
    y,
    relativeWidth: width,
    relativeHeight: height,
    widthInMM: 0,
    heightInMM: 0,
    rotation,
  }));
  const photoIds = new Map<string, string>();
  // The position in the permutation is the slot, the value the photo. For slots listed as c, b, a
  // that read as a, b, c, the result 2, 1, 0 gives a the first photo. An undefined or unknown
  // index leaves the slot unmapped.
  slotAndPhotosStacking.getPermutation(places, photos).forEach((photoIndex, slotIndex) => {
    const photo = photoIndex === undefined ? undefined : photos[photoIndex];
    if (photo) photoIds.set(slots[slotIndex]!.id, photo.id);
  });
  return photoIds;
}

/**
 * Logged at warning level yet tracked as an error; nothing is thrown, so the caller carries on.
 */
function warn(event: string): void {
  YolEditorEventLogger.handleEvent({ event, level: 'warning', trackAsError: true });
}
