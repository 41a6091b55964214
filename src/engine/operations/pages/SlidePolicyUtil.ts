/*
 * Decides whether a slide may be added or a given one removed. Both checks combine the product's
 * type, the range of pages and, where the product or settings demand it, the allowed steps within
 * that range. Removal also depends on the slide's place. Nothing is changed here.
 */
import { ProductType } from '@/engine/constants/ProductType';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AdditionalPagesMultiplierResolver } from './AdditionalPagesMultiplierResolver';

/** Whether slides may come and go. A project without a range of pages keeps its slides. */
export class SlidePolicyUtil {
  static canAddSlide(appModels: EditorSegments): boolean {
    const isAllowed = SlidePolicyUtil.mayDifferFromWorkspacePages(appModels);
    // Undefined stands for the presentation's current number of slides.
    const pages = AdditionalPagesMultiplierResolver.getPageCountOfSlides(undefined, appModels);
    const range = SlideUtil.getFixedPagesSettings(appModels);
    // The steps are consulted only if they must be respected; otherwise being below the maximum is
    // enough.
    return (
      !!range &&
      isAllowed &&
      pages < range.pagesTo &&
      (!AdditionalPagesMultiplierResolver.shouldRespectAdditionalPagesMultiplierWhileSlidesAdding(appModels) ||
        AdditionalPagesMultiplierResolver.canAddMoreSlides(undefined, appModels))
    );
  }

  static canRemoveSlide(slideIndex: number, appModels: EditorSegments): boolean {
    const isAllowed = SlidePolicyUtil.mayDifferFromWorkspacePages(appModels);
    const pages = AdditionalPagesMultiplierResolver.getPageCountOfSlides(undefined, appModels);
    const range = SlideUtil.getFixedPagesSettings(appModels);
    // The current count must lie strictly above the minimum, so a presentation that is exactly at
    // it keeps all its slides.
    return (
      !!range &&
      isAllowed &&
      range.pagesFrom < pages &&
      SlidePolicyUtil.isSlideRemovable(slideIndex, appModels) &&
      (!AdditionalPagesMultiplierResolver.shouldRespectAdditionalPagesMultiplierWhileSlidesRemoving(appModels) ||
        AdditionalPagesMultiplierResolver.canRemoveMoreSlides(undefined, appModels))
    );
  }

  /** False for a product that shows exactly the pages of its workspace. */
  static mayDifferFromWorkspacePages({ project, productFamily }: EditorSegments): boolean {
    return SlideUtil.isAllowedMoreSlidesThanWorkspacePages(project.params, productFamily.productType);
  }

  /** By its place alone: covers and end papers stay. */
  static isSlideRemovable(slideIndex: number, { productFamily, project, presentation }: EditorSegments): boolean {
    // A calendar's first slide stays, and all others may go.
    if (productFamily.productType === ProductType.CALENDAR) return slideIndex !== 0;
    if (productFamily.productType !== ProductType.PHOTOBOOK) return true;

    const { coverWorkspace, blockWorkspace } = project;
    // Without a block, no slide of a photo book can be removed.
    if (!blockWorkspace) return false;
    // A cover takes index 0 and moves the block's first slide to 1.
    const firstBlockIndex = coverWorkspace ? 1 : 0;
    if (slideIndex < firstBlockIndex) return false;
    // With a cover and 12 slides, these are the indexes 1 and 11. They are protected only if the
    // block has end papers.
    const isEndPaper = slideIndex === firstBlockIndex || slideIndex === presentation.slides.length - 1;
    return !(blockWorkspace.endPaper && isEndPaper);
  }
}
