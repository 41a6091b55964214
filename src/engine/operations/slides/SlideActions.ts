import { NumberUtil } from '@/engine/base/NumberUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import { BackgroundActions } from '@/engine/operations/components/BackgroundActions';
import { ProjectActions } from '@/engine/operations/pages/ProjectActions';
import { ProjectSlideCopiesUtil } from '@/engine/operations/pages/ProjectSlideCopiesUtil';
import { SlidePolicyUtil } from '@/engine/operations/pages/SlidePolicyUtil';
import { AutoScalePresentationActions } from '@/engine/operations/scaling/AutoScalePresentationActions';
import { host } from '@/engine/ports/host';

/** Adds and removes slides, and keeps what hangs on their number in step: orders of prints and the cover's spine. */
export class SlideActions {
  /** At the end. Null for a product that shows exactly the pages of its workspace. */
  static addSlide(appModels: EditorSegments): SlideData | null {
    const { presentation, productFamily, project } = appModels;
    if (!SlidePolicyUtil.mayDifferFromWorkspacePages(appModels) && !EditorTypeUtil.isPrints(productFamily)) return null;
    if (isFullBook(appModels)) {
      throw new Error(
        'Maximum number of pages has been reached for this project and the new page could not be created.',
      );
    }

    const previousSpineWidthMM = SpineUtil.getCurrentCoverSpineWidthMM(project);
    const slide = new SlideData();
    slide.creationTime = host.now();
    slide.layoutMode = SlideUtil.getInitialSlideLayoutMode(productFamily);
    if (ProjectSlideCopiesUtil.shouldModifySlideCopies(productFamily)) {
      ProjectActions.addSlideCopyToProject(null, slide.id, project);
    }
    presentation.slides.push(slide);
    slide.background.applyPrimaryBackgroundToFullPage = true;
    BackgroundActions.resetBackgroundSize(slide, WorkspacePart.PRIMARY, appModels);
    SlideActions.recalculateSpineSizeAndAutoScaleCover(previousSpineWidthMM, appModels);
    return slide;
  }

  /** Leaves the slide's components in the presentation's index. */
  static removeSlide(slideId: string, appModels: EditorSegments): void {
    const { presentation, productFamily, project } = appModels;
    if (!SlidePolicyUtil.mayDifferFromWorkspacePages(appModels)) return;
    const slide = presentation.getSlide(slideId);
    if (!slideId || !slide) return;
    const isPrints = EditorTypeUtil.isPrints(productFamily);
    if (!isPrints && !SlidePolicyUtil.canRemoveSlide(presentation.getSlideIdx(slideId), appModels)) {
      // Two blanks before "more": the text is known by its wording.
      throw new Error(
        'Minimum number of pages has been reached for this project and  more pages could not be removed.',
      );
    }

    const previousSpineWidthMM = SpineUtil.getCurrentCoverSpineWidthMM(project);
    if (ProjectSlideCopiesUtil.shouldModifySlideCopies(productFamily)) {
      ProjectActions.removeSlideCopyFromProject(slideId, project);
    }
    presentation.slides.remove(slide);
    SlideActions.recalculateSpineSizeAndAutoScaleCover(previousSpineWidthMM, appModels);
  }

  /** The app selects slides, not the engine: asking for another one than the selected is reported, and changes nothing. */
  static switchSlide(slideId: string, { presentation, productFamily, project }: EditorSegments): void {
    if (EditorTypeUtil.isPrints(productFamily)) return;
    if (!presentation.getSlide(slideId) || slideId === presentation.selectedSlideId) return;
    const event = 'SlideAction switchSlide has reached a place where it shouldnt be';
    YolEditorEventLogger.handleEvent({
      event,
      error: new Error(event),
      level: 'error',
      trackAsError: true,
      showInConsole: true,
      data: { projectId: project.id, slideId },
    });
  }

  static recalculateSpineSizeAndAutoScaleCover(previousSpineWidthMM: number, appModels: EditorSegments): void {
    const { productFamily, project } = appModels;
    if (productFamily.productType !== ProductType.PHOTOBOOK || !project.coverWorkspace) return;
    SpineUtil.recalculateSpineSize(appModels);
    AutoScalePresentationActions.scaleAfterSpineChange(previousSpineWidthMM, appModels);
  }

  /** Puts a finished slide in. A full photobook stays as it is. */
  static addSlideToPresentation(slide: SlideData, index: number, appModels: EditorSegments): void {
    if (isFullBook(appModels)) return;
    const { allCompData, slides } = appModels.presentation;
    slide.components.forEach((component) => allCompData.set(component.id, component));
    slides.splice(NumberUtil.cap(index, 0, slides.length), 0, slide);
  }

  static setAppliedLayoutIds(
    { layoutMode, slideLayoutExtraData }: SlideData,
    workspacePart: WorkspacePart,
    layoutAssetId: string,
    layoutTagId: string | null | undefined,
  ): void {
    const tagId = layoutTagId ?? '';
    if (layoutMode !== SlideLayoutMode.SINGLE_PAGE || workspacePart === WorkspacePart.PRIMARY) {
      slideLayoutExtraData.primaryLayoutAssetId = layoutAssetId;
      slideLayoutExtraData.primaryLayoutTagId = tagId;
    } else {
      slideLayoutExtraData.secondaryLayoutAssetId = layoutAssetId;
      slideLayoutExtraData.secondaryLayoutTagId = tagId;
    }
  }
}

function isFullBook(appModels: EditorSegments): boolean {
  return appModels.productFamily.productType === ProductType.PHOTOBOOK && !SlidePolicyUtil.canAddSlide(appModels);
}
