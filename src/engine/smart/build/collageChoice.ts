/*
 * Picks generated collages for the photos of a slide, on one area or on two. A finder for each
 * area has collages generated and keeps the one with the lowest error; for two areas,
 * `findBestSplit` calls both finders for each possible cut. The chosen layouts are then entered in
 * the error calculator that all slides share, checked for tiny photos, edited together and written
 * as JSON. That order matters: the record must hold only layouts that are used, and the JSON must
 * show the edited components.
 */
import type { SizeLike } from '@/engine/base/geometryTypes';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { PhotoCollageLayoutGeneratorUtils } from '@/engine/smart/collages/PhotoCollageLayoutGeneratorUtils';
import { PhotoCollageUtils } from '@/engine/smart/collages/PhotoCollageUtils';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { ContentImagesBoundingRect } from '@/engine/smart/records/ContentImagesBoundingRect';
import { LayoutAssignmentStrategy } from '@/engine/smart/records/LayoutAssignmentStrategy';
import type { PhotoCollageLayoutInfo } from '@/engine/smart/records/PhotoCollageLayoutInfo';
import type { PhotoCollageOptions } from '@/engine/smart/records/PhotoCollageOptions';
import type { LayoutPartData } from '@/engine/smart/records/SlideLayoutData';
import type { ThemePageInfo } from '@/engine/smart/records/ThemePageInfo';
import type { WorkspacePartAssignment } from '@/engine/smart/records/WorkspacePartAssignment';
import type { AssignmentTools, CollagesCountFunction } from './AssignmentTools';

/** A collage for some photos, each box showing the photo of its own place. */
interface PhotoCollageLayoutMatch {
  photoCollageLayoutInfo: PhotoCollageLayoutInfo;
  permutedPhotos: readonly ClusterBuildPhoto[];
  /**
   * Already multiplied by the generator's own weight. The errors of two collages are added up when
   * cuts are compared.
   */
  error: number;
}

interface ChosenCollage extends PhotoCollageLayoutMatch {
  /**
   * Travels with the collage, because after the choice its size is needed for the check and its
   * workspace part for the editing.
   */
  rect: ContentImagesBoundingRect;
}

interface CollageRects {
  forMainContentImagesBoundingRect: ContentImagesBoundingRect;
  /** The other half of a slide whose photos are shared out over two collages. */
  forAdditionalContentImagesBoundingRect: ContentImagesBoundingRect | null;
}

/** A half that is smaller than this share of the slide gets as many photos as the other one. */
const SMALL_HALF = 0.4;

/** Fills one area, or two of them, with the collages that suit the photos best. Answers a list for two. */
export function getBestLayoutForContentImagesBoundingRect(
  tools: AssignmentTools,
  photos: readonly ClusterBuildPhoto[],
  strategy: LayoutAssignmentStrategy,
  slideId: string,
  themePage: ThemePageInfo,
  getCollagesCount: CollagesCountFunction,
  { forMainContentImagesBoundingRect: main, forAdditionalContentImagesBoundingRect: additional }: CollageRects,
  appModels: EditorSegments,
): WorkspacePartAssignment | WorkspacePartAssignment[] {
  // A lone photo or a missing second area leads to one collage, even when a split is asked for. As
  // the condition is a constant, the compiler knows from it that `additional` isn't null in the
  // split branch.
  const isSplit = strategy === LayoutAssignmentStrategy.SPLIT && photos.length > 1 && additional;
  const createFinder = (rect: ContentImagesBoundingRect): CollageFinder => {
    // Worked out once for an area and reused for each cut, since the options depend on the area
    // and the slide but not on the photos.
    const options = getPhotoCollageOptionsForGivenContentImageBoundingRect(tools, rect, slideId, appModels);
    return (group, excludedLayoutId) => {
      const count = getCollagesCount(group.length);
      const collages = tools.dynamicLayoutGenerator.generateBestLayouts(group, options, count);
      const match = getBestPhotoCollageLayoutMatch(tools, collages, group, excludedLayoutId, appModels);
      // Reached when the generator offers nothing, or when no collage has an error below the
      // starting bound.
      if (!match) throw new Error(`No collage could be made of ${group.length} photos`);
      return { ...match, rect };
    };
  };
  const chosen = isSplit
    ? findBestSplit(tools, photos, main, additional, createFinder(main), createFinder(additional))
    : [createFinder(main)(photos, null)];

  // Entered only now, so that collages that were merely tried for other cuts don't count as used.
  // The first area goes in before the second.
  for (const { photoCollageLayoutInfo } of chosen) {
    tools.layoutErrorCalculator.addUsedLayoutAssetId(photoCollageLayoutInfo.layoutInfo.assetId);
  }
  const pageSize = getPageSize(slideId, appModels);
  // Looks at the collages as they were generated, before the editor can move or stretch anything.
  for (const { photoCollageLayoutInfo, rect } of chosen) checkForMicroPhotos(photoCollageLayoutInfo, rect, pageSize);
  const assignments = finish(tools, chosen, themePage, appModels);
  return isSplit ? assignments : assignments[0]!;
}

type CollageFinder = (photos: readonly ClusterBuildPhoto[], excludedLayoutId: string | null) => ChosenCollage;

/** Tries where to cut the row of photos in two, and keeps the cut whose two collages are best together. */
function findBestSplit(
  { themePageLimiter }: AssignmentTools,
  photos: readonly ClusterBuildPhoto[],
  main: ContentImagesBoundingRect,
  additional: ContentImagesBoundingRect,
  findMain: CollageFinder,
  findAdditional: CollageFinder,
): ChosenCollage[] {
  const count = photos.length;
  const maximum = themePageLimiter.getPhotosPerPage().to;
  const hasSmallHalf = [main, additional].some(({ rect }) => rect.width * rect.height < SMALL_HALF);
  const smallestShare = hasSmallHalf ? 0.5 : 0.4;
  // Bounds for the first group, so that neither page is empty or over the maximum. Ten photos with
  // at most six a page can be cut after 4, 5 or 6; with a small half, only after 5. An odd count
  // then favours the first area: seven photos become 4 and 3.
  const fewest = Math.max(Math.ceil(smallestShare * count), 1, count - maximum);
  const most = Math.min(Math.ceil((1 - smallestShare) * count), count - 1, maximum);
  let best: ChosenCollage[] = [];
  let lowestError = Number.MAX_SAFE_INTEGER;
  // Nothing is tried if the photos exceed twice the maximum: for 13 photos and at most six a page,
  // the loop would start at 7 and end at 6, and the answer is an empty list.
  for (let border = fewest; border <= most; border += 1) {
    const first = findMain(photos.slice(0, border), null);
    // The first collage is settled before the second, which is told its layout id so that the
    // error can count against using the same layout on both pages.
    const second = findAdditional(photos.slice(border), first.photoCollageLayoutInfo.layoutInfo.assetId);
    // Of cuts with equal errors the earliest stays, the one with the fewest photos in the first
    // area.
    if (first.error + second.error >= lowestError) continue;
    best = [first, second];
    lowestError = first.error + second.error;
  }
  return best;
}

function getPhotoCollageOptionsForGivenContentImageBoundingRect(
  { themePageProvider }: Pick<AssignmentTools, 'themePageProvider'>,
  rect: ContentImagesBoundingRect,
  slideId: string,
  appModels: EditorSegments,
): PhotoCollageOptions {
  return PhotoCollageLayoutGeneratorUtils.getPhotoCollageOptions(
    rect,
    getPageSize(slideId, appModels),
    slideId,
    themePageProvider.getLabelsInfoForLayout(slideId, rect.workspacePart),
    appModels,
  );
}

/** The first of the collages with the lowest error. */
function getBestPhotoCollageLayoutMatch(
  { layoutErrorCalculator }: Pick<AssignmentTools, 'layoutErrorCalculator'>,
  collages: readonly PhotoCollageLayoutInfo[],
  photos: readonly ClusterBuildPhoto[],
  excludedLayoutId: string | null,
  appModels: EditorSegments,
): PhotoCollageLayoutMatch | null {
  // The identity order 0, 1, 2 and so on: the error is measured with each photo in the box of its
  // own place, and no other arrangement is tried.
  const photoIndexes = [...photos.keys()];
  let best: PhotoCollageLayoutMatch | null = null;
  for (const photoCollageLayoutInfo of collages) {
    const { layoutInfo, weightOfGeneratorErrorScore } = photoCollageLayoutInfo;
    const error =
      layoutErrorCalculator.calculateError(layoutInfo, photos, photoIndexes, excludedLayoutId, appModels) *
      weightOfGeneratorErrorScore;
    // Strictly lower, so the order in which the generator lists its collages decides a tie. An
    // error that isn't a number never passes this test.
    if (error < (best?.error ?? Number.MAX_SAFE_INTEGER)) {
      best = { photoCollageLayoutInfo, permutedPhotos: photos, error };
    }
  }
  return best;
}

/**
 * Only reports; the collage is used all the same.
 */
function checkForMicroPhotos(
  collage: PhotoCollageLayoutInfo,
  { rect }: Pick<ContentImagesBoundingRect, 'rect'>,
  pageSize: SizeLike,
): void {
  // The area is given in fractions of the page, so half the width of a page of 2000 pixels becomes
  // 1000. The collage and the page are then compared in the same unit.
  const collageSize = { width: rect.width * pageSize.width, height: rect.height * pageSize.height };
  if (!PhotoCollageUtils.getNumberOfMicroPhotosInCollage(collage, collageSize, pageSize)) return;
  const { components } = collage.layoutInfo;
  YolEditorEventLogger.handleEvent({
    event: '[autocreation] used photoCollage with micro photos',
    level: 'warning',
    trackAsError: true,
    data: {
      extra: {
        collageRect: rect,
        pageSize,
        collagePhotosCount: components.filter(({ type }) => type === SlideCompType.CONTENT_IMAGE).length,
        collageScore: collage.layoutScore,
      },
    },
  });
}

/** Has the collages edited together, and only then writes them down. */
function finish(
  { layoutPostCreationEditor }: AssignmentTools,
  chosen: readonly ChosenCollage[],
  themePage: ThemePageInfo,
  appModels: EditorSegments,
): WorkspacePartAssignment[] {
  // The editor is handed the assignments and the component lists themselves, not copies, so its
  // changes show up in `parts`. Only the area and the list of photos are copied. The JSON stays
  // null until the editing is over.
  const parts = chosen.map(({ photoCollageLayoutInfo, permutedPhotos, rect }) => ({
    layoutAssigment: {
      layoutAssetId: photoCollageLayoutInfo.layoutInfo.assetId,
      layoutJSON: null as string | null,
      componentsMap: photoCollageLayoutInfo.componentsMap,
      // A copy: the editing gives the frames away, and later slides start from the design's own.
      contentImagesBoundingRect: { ...rect },
      singlePhotoStretchedToWholeSlide: false,
    },
    layoutComponents: photoCollageLayoutInfo.layoutInfo.components,
    layoutPhotosData: [...permutedPhotos],
  }));
  // Finds the collage by the part of the slide it fills. A part without one gets an entry of
  // nulls, so the editor can be given all three at once.
  const getPart = (workspacePart: WorkspacePart): LayoutPartData =>
    parts.find(({ layoutAssigment }) => layoutAssigment.contentImagesBoundingRect.workspacePart === workspacePart) ?? {
      layoutAssigment: null,
      layoutComponents: null,
      layoutPhotosData: null,
    };
  layoutPostCreationEditor.applySlideModifications(
    {
      primaryLayoutData: getPart(WorkspacePart.PRIMARY),
      secondaryLayoutData: getPart(WorkspacePart.SECONDARY),
      bothLayoutData: getPart(WorkspacePart.BOTH),
      themePage,
    },
    appModels,
  );
  return parts.map(({ layoutAssigment, layoutComponents }) => {
    // Turned into text only here: done before `applySlideModifications`, it would keep the
    // components as they were before the editing.
    layoutAssigment.layoutJSON = JSON.stringify({ components: layoutComponents });
    return layoutAssigment;
  });
}

/** In pixels. */
function getPageSize(slideId: string, appModels: EditorSegments): SizeLike {
  // Missing when the slide has no workspace page or the page has no pixel area. Throwing here
  // keeps sizes that aren't numbers out of the collage options.
  const contentRect = WorkspacePageUtil.getWorkspacePage(slideId, appModels)?.contentRectPX;
  if (!contentRect) throw new Error('The page of the slide has no size in pixels');
  return SizeUtil.clone(contentRect);
}
