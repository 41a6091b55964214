import { NumberUtil } from '@/engine/base/NumberUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { ProductType } from '@/engine/constants/ProductType';
import { SpineType } from '@/engine/constants/SpineType';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { QuantizedSpine, WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import type { CoverWorkspacePageData } from './CoverWorkspacePageData';
import { PagesSlideCorrelationsResolver } from './PagesSlideCorrelationsResolver';
import { ProjectTypeUtil } from './ProjectTypeUtil';

const IMPOSSIBLE = 'Calculate cover spine width is impossible because of';

/** How wide the spine of a photobook's cover is. */
export class SpineUtil {
  /** 0 until the project's set-up has given the cover a page format that knows its spine. */
  static getCurrentCoverSpineWidthMM(project: ProjectData): number {
    const page = project.coverWorkspace?.pages.get(0) as Partial<CoverWorkspacePageData> | undefined;
    const width = page?.currentSpineWidthMM;
    return NumberUtil.isValidNumber(width) ? width : 0;
  }

  static getCurrentCoverSpineWidthPX(dpi: number, { project }: EditorSegments): number {
    return UnitsUtil.mm2px(SpineUtil.getCurrentCoverSpineWidthMM(project), dpi);
  }

  /** To be called after every change of the number of slides. */
  static recalculateSpineSize(appModels: EditorSegments): void {
    const { productFamily, project } = appModels;
    const { coverWorkspace } = project;
    if (productFamily.productType !== ProductType.PHOTOBOOK || !coverWorkspace) return;
    coverWorkspace.pages.forEach((page) => page.initSizeRects(coverWorkspace.splitType, productFamily.dpi, appModels));
  }

  /** The width that the cover's content was last laid out for. */
  static getProperPreviousSpineWidthMM(previous: EditorSegments | null | undefined, appModels: EditorSegments): number {
    if (previous?.project?.id && previous.project.coverWorkspace) {
      return SpineUtil.calculateCoverSpineWidthMM(false, previous);
    }
    const recorded = appModels.presentation.slides.get(0)?.workspaceSpineWidthMM;
    if (NumberUtil.isValidNumber(recorded)) return recorded;
    return SpineUtil.getCurrentCoverSpineWidthMM(appModels.project);
  }

  /** Covers of themes are all drawn for one width. */
  static calculateCoverSpineWidthMM(forTheme: boolean, appModels: EditorSegments): number {
    if (forTheme) return VarnelSettingsConsts.PHOTOBOOK_THEME_SPINE_WIDTH_MM;

    const { productFamily, project, presentation } = appModels;
    const page = WorkspacePageUtil.getWorkspacePage(0, appModels);
    const pageCount = PagesSlideCorrelationsResolver.getCurrentPageCount(appModels);
    const { coverWorkspace } = project;
    if (!coverWorkspace || !page) throw new Error(`${IMPOSSIBLE} coverWorkspace or workspacePage is not defined`);

    switch (coverWorkspace.pages.get(0)?.spineType) {
      case SpineType.QUANTIZED:
        if (!pageCount) throw new Error(`${IMPOSSIBLE} Page count is not defined`);
        return SpineUtil.calculateQuantizedSpineWidthMM(page, pageCount);
      case SpineType.DYNAMIC: {
        const slideCount =
          ProjectTypeUtil.isCoverOnlyBook(project) && pageCount !== undefined
            ? SpineUtil.getSlideCountFromPageCountWithNotExistBlockWorkspaceForSpineCalculation(
                pageCount,
                productFamily.productType,
                appModels,
              )
            : presentation.slides.length;
        return SpineUtil.calculateDynamicSpineWidthMM(page, slideCount);
      }
      default:
        return SpineUtil.calculateFixedSpineWidthMM(page);
    }
  }

  /** A book of a cover only has no slides for its block, so they are counted from its pages. */
  static getSlideCountFromPageCountWithNotExistBlockWorkspaceForSpineCalculation(
    pageCount: number,
    productType: string,
    { productFamily }: EditorSegments,
  ): number {
    if (productType !== ProductType.PHOTOBOOK) return pageCount;
    if (pageCount <= 1) return 2;
    return pageCount / PagesSlideCorrelationsResolver.getPagesPerSlide(productFamily) + 1;
  }

  static calculateFixedSpineWidthMM(page: WorkspacePageData): number {
    return page.spineWidthOffset;
  }

  /** Below the first range its width counts, above the last range that one's, and in a gap that of the range before. */
  static calculateQuantizedSpineWidthMM({ quantizedSpines }: WorkspacePageData, pageCount: number): number {
    const spines = quantizedSpines.toArray();
    const spine =
      spines.find((entry, i) => isSpineFor(pageCount, entry, i === 0, i === spines.length - 1)) ??
      spines.findLast(({ pagesFrom }) => pagesFrom <= pageCount);
    if (!spine) throw new Error(`${IMPOSSIBLE} no quantized spine for ${pageCount} pages`);
    return spine.width;
  }

  /** The cover is one of the slides, and adds no thickness. */
  static calculateDynamicSpineWidthMM({ thickness, spineWidthOffset }: WorkspacePageData, slideCount: number): number {
    return thickness * (slideCount - 1) + spineWidthOffset;
  }
}

function isSpineFor(
  pageCount: number,
  { pagesFrom, pagesTo }: QuantizedSpine,
  isFirst: boolean,
  isLast: boolean,
): boolean {
  if (pagesFrom > pageCount) return isFirst;
  if (pagesTo === null) return true;
  return !!pagesTo && (pageCount <= pagesTo || isLast);
}
