import { SlideCompType } from '@/engine/constants/SlideCompType';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AdaptPresentationCorrectSlidesCountActions } from '@/engine/operations/adaptation/AdaptPresentationCorrectSlidesCountActions';
import { AdditionalPagesMultiplierResolver } from '@/engine/operations/pages/AdditionalPagesMultiplierResolver';

/** The number of slides of products that get as many pages as the chosen photos need. */
export class SlideCountActions {
  /** Starts with all pages that the product can have; the surplus is cut once the photos are chosen. */
  static prepareFullSlidePresentation(appModels: EditorSegments): void {
    const { productFamily, project } = appModels;
    if (!project.pagesSettings) throw new Error('Pages settings are not defined');
    const { pagesTo } = project.pagesSettings;
    AdaptPresentationCorrectSlidesCountActions.updateSlideCount(pagesTo, productFamily.productType, appModels);
  }

  static setDesiredSlidesCountBySelectedPhotos(selectedPhotos: readonly unknown[], appModels: EditorSegments): void {
    const { slides } = appModels.presentation;
    const lastSlide = slides.last();
    if (!lastSlide) throw new Error('Last slide is not found');

    // The last slide stays whatever happens, so photos that fit on it need no other.
    const slotsOnLastSlide = countPhotoSlots(lastSlide);
    let photosLeft = selectedPhotos.length;
    let slidesBefore = 0;
    for (const slide of slides) {
      if (photosLeft <= 0) break;
      if (photosLeft > slotsOnLastSlide) slidesBefore += 1;
      photosLeft -= countPhotoSlots(slide);
    }
    const count = AdditionalPagesMultiplierResolver.getNearestCorrectNumberOfSlides(slidesBefore + 1, appModels);
    AdaptPresentationCorrectSlidesCountActions.changeSlideCount(count, 0, 1, appModels);
  }
}

function countPhotoSlots(slide: SlideData): number {
  return slide.getAllComponentOfType(SlideCompType.CONTENT_IMAGE).length;
}
