import { AFRect } from '@/engine/base/AFRect';
import { RectUtil } from '@/engine/base/RectUtil';
import { BoxTypes } from '@/engine/constants/BoxTypes';
import { UnitType } from '@/engine/constants/UnitType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { SlideReference } from '@/engine/lookup/FindSlideUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { SpineUtil } from './SpineUtil';

/** How far the extended box reaches beyond the outer sides of a page, in millimetres. */
const PAGE_EXTENSION_MM = 1000;

/** The axis along which a split slide's pages lie. */
const ACROSS = { start: 'x', size: 'width', outerBleed: 'edgeWidthLeft' } as const;
const DOWN = { start: 'y', size: 'height', outerBleed: 'edgeWidthTop' } as const;

/**
 * The rectangle that a slide, or one page of a split slide, takes. Everything is measured from the top-left corner of
 * the slide's trim box, so bleed begins below zero.
 */
export class PageDimensionsResolver {
  /** In millimetres, or with "%" in fractions (0 to 1) of the trim box. Null for any other unit. */
  static getPageRectOnSlide(
    slide: SlideReference,
    unit: UnitType,
    workspacePart: WorkspacePart,
    box: BoxTypes,
    appModels: EditorSegments,
  ): AFRect | null {
    const page = WorkspacePageUtil.getWorkspacePage(slide, appModels);
    const isSplit = WorkspaceSplitUtil.isWorkspaceSplit(slide, appModels);
    const isCover = SlidePositionTypeUtil.isCover(slide, appModels);
    const rect = PageDimensionsResolver.getPageRectOnSlideMM(
      slide,
      isSplit,
      isCover,
      workspacePart,
      box,
      page,
      appModels,
    );
    if (unit === UnitType.MM) return rect;
    if (unit !== UnitType.PERCENTAGE) return null;
    if (!page?.contentRectMM) throw new Error('ContentRectMM is not defined in workspacePage.');
    return RectUtil.normalize(rect, page.contentRectMM);
  }

  /** A slide that isn't split is one page, so the part doesn't matter there. */
  static getPageRectOnSlideMM(
    slide: SlideReference,
    isSplit: boolean,
    isCover: boolean,
    workspacePart: WorkspacePart,
    box: BoxTypes,
    page: WorkspacePageData | null | undefined,
    appModels: EditorSegments,
  ): AFRect {
    if (
      box === BoxTypes.PAGE_EXTENDED_BOX &&
      !(isSplit && WorkspaceSplitUtil.getWorkspaceSplit(slide, appModels) === WorkspaceSplit.HORIZONTAL)
    ) {
      throw new Error(
        'BoxTypes.PAGE_EXTENDED_BOX is not supported with WorkspaceSplit.VERTICAL or not splitted workspace',
      );
    }
    const wholeSlide = getWholeSlide(box, page);
    if (!isSplit) return wholeSlide;
    return PageDimensionsResolver.getPageRectForSlideForSplitedWorkspace(
      slide,
      isCover,
      wholeSlide,
      workspacePart,
      box,
      appModels,
    );
  }

  /** Cuts a page, or the spine, out of the whole slide's box. On a cover the spine lies between the two pages. */
  static getPageRectForSlideForSplitedWorkspace(
    slide: SlideReference,
    isCover: boolean,
    wholeSlide: AFRect,
    workspacePart: WorkspacePart,
    box: BoxTypes,
    appModels: EditorSegments,
  ): AFRect {
    const split = WorkspaceSplitUtil.getWorkspaceSplit(slide, appModels);
    if (split !== WorkspaceSplit.HORIZONTAL && split !== WorkspaceSplit.VERTICAL) return wholeSlide;
    const page = WorkspacePageUtil.getWorkspacePage(slide, appModels);
    if (!page) throw new Error('Workspace is not defined.');
    const { contentRectMM: trimBox, bleedBoxMM: bleedBox } = page;
    if (!trimBox) throw new Error('ContentRectMM is not defined in workspace.');

    const axis = split === WorkspaceSplit.HORIZONTAL ? ACROSS : DOWN;
    const halfSpine = isCover ? SpineUtil.getCurrentCoverSpineWidthMM(appModels.project) / 2 : 0;
    const middle = trimBox[axis.size] / 2;
    const pageSize = middle - halfSpine;
    const secondaryStart = middle + halfSpine;
    const cut = (start: number, size: number): AFRect => {
      const rect = wholeSlide.clone();
      rect[axis.start] = start;
      rect[axis.size] = size;
      return rect;
    };

    if (workspacePart === WorkspacePart.SPINE) return cut(pageSize, 2 * halfSpine);
    if (workspacePart !== WorkspacePart.PRIMARY && workspacePart !== WorkspacePart.SECONDARY) return wholeSlide;
    const isPrimary = workspacePart === WorkspacePart.PRIMARY;
    switch (box) {
      case BoxTypes.TRIM_BOX:
        return cut(isPrimary ? 0 : secondaryStart, pageSize);
      case BoxTypes.BLEED_BOX: {
        const outerBleed = page[axis.outerBleed];
        if (isPrimary) return cut(wholeSlide[axis.start], pageSize + outerBleed);
        if (!bleedBox) throw new Error('BleedBoxMM is not defined in workspace.');
        return cut(secondaryStart, bleedBox[axis.size] - outerBleed - secondaryStart);
      }
      case BoxTypes.PAGE_EXTENDED_BOX:
        return new AFRect(
          isPrimary ? -PAGE_EXTENSION_MM : secondaryStart,
          -PAGE_EXTENSION_MM,
          pageSize + PAGE_EXTENSION_MM,
          trimBox.height + 2 * PAGE_EXTENSION_MM,
        );
      default:
        return wholeSlide;
    }
  }
}

/** Always a rectangle of its own. The extended box exists for single pages only. */
function getWholeSlide(box: BoxTypes, page: WorkspacePageData | null | undefined): AFRect {
  switch (box) {
    case BoxTypes.TRIM_BOX:
      if (!page?.contentRectMM) throw new Error('ContentRectMM is not defined in workspacePage.');
      return page.contentRectMM.clone();
    case BoxTypes.BLEED_BOX:
      if (!page?.bleedBoxMM) throw new Error('BleedBoxMM is not defined in workspacePage.');
      return page.bleedBoxMM.clone();
    default:
      return new AFRect();
  }
}
