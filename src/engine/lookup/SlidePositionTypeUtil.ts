import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { CalendarUtil } from './CalendarUtil';
import { FindSlideUtil, type SlideReference } from './FindSlideUtil';

/** Where a slide stands in the product. */
export class SlidePositionTypeUtil {
  static isCover(slide: SlideReference, appModels: EditorSegments): boolean {
    return (
      FindSlideUtil.getSlideIndex(slide, appModels.presentation) === 0 && SlidePositionTypeUtil.hasCover(appModels)
    );
  }

  /** A calendar's first slide is its cover when it shows no calendar. */
  static hasCover({ productFamily, project, presentation }: EditorSegments): boolean {
    switch (productFamily.productType) {
      case ProductType.PHOTOBOOK:
        return Boolean(project.coverWorkspace);
      case ProductType.CALENDAR:
        return !CalendarUtil.isAnyGlobalCalendarOnFirstSlide(presentation);
      default:
        return false;
    }
  }

  static isFirstNonCoverSlide(slide: SlideReference, appModels: EditorSegments): boolean {
    return (
      FindSlideUtil.getSlideIndex(slide, appModels.presentation) === 1 && SlidePositionTypeUtil.hasCover(appModels)
    );
  }

  static isLastSlide(slide: SlideReference, presentation: PresentationModel): boolean {
    return FindSlideUtil.getSlideIndex(slide, presentation) === presentation.slides.length - 1;
  }

  /** The back page: the last slide, when it shows no calendar. */
  static isCalendarLastSlide(
    slide: SlideReference,
    productFamily: ProductFamily,
    presentation: PresentationModel,
  ): boolean {
    if (productFamily.productType !== ProductType.CALENDAR) return false;
    const backPages = CalendarUtil.getBackSlideIndexOffsetBasedOnGlobalCalendarsVisibility(presentation);
    return FindSlideUtil.getSlideIndex(slide, presentation) >= presentation.slides.length - backPages;
  }

  static isFirstEndPage(slide: SlideReference, { presentation, project }: EditorSegments): boolean {
    return SlidePositionTypeUtil.isEndpaperOnSpecificPage(slide, true, presentation, project);
  }

  static isLastEndPage(slide: SlideReference, { presentation, project }: EditorSegments): boolean {
    return SlidePositionTypeUtil.isEndpaperOnSpecificPage(slide, false, presentation, project);
  }

  /** End papers are single pages, so they need slides of two. */
  static areEndPapersInUse(
    project: Pick<ProjectData, 'blockWorkspace'>,
    blockWorkspace: WorkspaceData | null = project.blockWorkspace,
  ): boolean {
    return Boolean(blockWorkspace?.endPaper) && blockWorkspace?.splitType !== WorkspaceSplit.JOINED;
  }

  /** `first` asks for the first end page, else for the last. A slide that is both counts as the first only. */
  static isEndpaperOnSpecificPage(
    slide: SlideReference,
    first: boolean,
    presentation: PresentationModel,
    project: ProjectData,
  ): boolean {
    if (!SlidePositionTypeUtil.areEndPapersInUse(project)) return false;
    const firstBlockIndex = project.coverWorkspace ? 1 : 0;
    if (FindSlideUtil.getSlideIndex(slide, presentation) === firstBlockIndex) return first;
    return SlidePositionTypeUtil.isLastSlide(slide, presentation) && !first;
  }
}
