import { ProductType } from '@/engine/constants/ProductType';
import { FindSlideUtil, type SlideReference } from '@/engine/lookup/FindSlideUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import { WorkspaceUtil } from '@/engine/lookup/WorkspaceUtil';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ProjectParamsData } from '@/engine/model/project/ProjectParamsData';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { ProjectTypeUtil } from './ProjectTypeUtil';

/** Pages are what the customer orders, slides are what the presentation holds. A photobook's cover has no pages. */
export class PagesSlideCorrelationsResolver {
  /** Nothing for a book of a cover only whose save and settings name no page count. */
  static getCurrentPageCount({ productFamily, project, presentation }: EditorSegments): number | undefined {
    if (EditorTypeUtil.isPrints(productFamily)) return ProjectParamsUtil.getQuantityOfSlideCopies(project);
    if (ProjectTypeUtil.isCoverOnlyBook(project)) {
      return project.projectSave?.pageCount || project.pagesSettings?.pagesInitial;
    }
    return PagesSlideCorrelationsResolver.getPageCountFromSlidesCount(
      productFamily,
      project,
      project.params,
      presentation.slides.length,
    );
  }

  static getPageCountFromSlidesCount(
    family: ProductFamily,
    project: ProjectData,
    params: Iterable<ProjectParamsData>,
    slideCount: number,
  ): number {
    const pagesPerSlide = PagesSlideCorrelationsResolver.getPagesPerSlide(family);
    if (family.productType !== ProductType.PHOTOBOOK) return slideCount * pagesPerSlide;

    const [first] = params;
    const { coverWorkspace = null, blockWorkspace = null } = first ?? {};
    if (!coverWorkspace && !blockWorkspace) throw new Error('Photobook without cover or block workspace');
    if (!blockWorkspace) return 0;
    const hasEndPapers = countsEndPapers(project, blockWorkspace, pagesPerSlide);
    if (!coverWorkspace) return slideCount * pagesPerSlide - (hasEndPapers ? 2 : 0);
    if (slideCount <= 1) return 0;
    if (slideCount === 2) return hasEndPapers ? 1 : pagesPerSlide;
    return (slideCount - 1) * pagesPerSlide - (hasEndPapers ? 2 : 0);
  }

  /** Not rounded: with two pages a slide, an odd page count gives half a slide. */
  static getSlideCountFromPageCount(pageCount: number, productType: string, appModels: EditorSegments): number {
    if (productType !== ProductType.PHOTOBOOK) return pageCount;

    const { project, productFamily } = appModels;
    const { coverWorkspace, blockWorkspace } = project;
    if (!coverWorkspace && !blockWorkspace) throw new Error('Photobook without cover and block workspace');
    const coverSlides = coverWorkspace ? 1 : 0;
    if (!blockWorkspace) return coverSlides;
    if (pageCount <= 1) return coverSlides + 1;
    const pagesPerSlide = PagesSlideCorrelationsResolver.getPagesPerSlide(productFamily);
    const hasEndPapers = countsEndPapers(project, blockWorkspace, pagesPerSlide);
    return coverSlides + pageCount / pagesPerSlide + (hasEndPapers ? 1 : 0);
  }

  static getPagesPerSlide(family: ProductFamily): number {
    return family.pagesPerSlide || 1;
  }

  /** Cuts the presentation to the pages that its workspaces define, or fills it up with empty slides. */
  static correctSlideCountFromWorkspacePageCount({
    presentation: { slides },
    project,
  }: Pick<EditorSegments, 'presentation' | 'project'>): void {
    const count = PagesSlideCorrelationsResolver.getWorkspacePageCount(project.params);
    if (slides.length > count) slides.splice(count, slides.length - count);
    while (slides.length < count) slides.push(new SlideData());
  }

  static getWorkspacePageCount(params: Iterable<ProjectParamsData>): number {
    const [first] = params;
    const workspaces = [first?.workspace, first?.coverWorkspace, first?.blockWorkspace];
    return workspaces.reduce((count, workspace) => count + (workspace?.pages.length ?? 0), 0);
  }

  /** The cover is page 0, the pages of the block count from 1. The first and the last slide of end papers have one page. */
  static getPageNumbersForSlide(slide: SlideReference, appModels: EditorSegments): number[] {
    const { presentation, productFamily, project } = appModels;
    if (SlidePositionTypeUtil.isCover(slide, appModels)) return [0];

    const pagesPerSlide = PagesSlideCorrelationsResolver.getPagesPerSlide(productFamily);
    const coverSlides = SlidePositionTypeUtil.hasCover(appModels) ? 1 : 0;
    const blockIndex = FindSlideUtil.getSlideIndex(slide, presentation) - coverSlides;
    const first = blockIndex * pagesPerSlide + 1;
    if (pagesPerSlide <= 1 || !WorkspaceUtil.getEndPaper(project)) return numbersFrom(first, pagesPerSlide);
    if (blockIndex === 0) return [first];
    const isLast = SlidePositionTypeUtil.isLastSlide(slide, presentation);
    return numbersFrom(first - (pagesPerSlide - 1), isLast ? 1 : pagesPerSlide);
  }
}

/** The outer halves of the first and the last spread are glued to the cover. */
function countsEndPapers(project: ProjectData, blockWorkspace: WorkspaceData, pagesPerSlide: number): boolean {
  return pagesPerSlide === 2 && SlidePositionTypeUtil.areEndPapersInUse(project, blockWorkspace);
}

function numbersFrom(first: number, count: number): number[] {
  return Array.from({ length: count }, (_, i) => first + i);
}
