import { MobileError } from '@/engine/base/MobileError';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { AdditionalPagesMultiplierResolver } from '@/engine/operations/pages/AdditionalPagesMultiplierResolver';
import { SlideActions } from '@/engine/operations/slides/SlideActions';

const TOO_SHORT = 'Presentation is too short for set correct pages count';

/** Grows and shrinks presentations. Covers and end papers are neither copied nor removed. */
export class AdaptPresentationCorrectSlidesCountActions {
  /** Canvases and prints keep their slides. */
  static updateSlideCount(pageCount: number, productType: string, appModels: EditorSegments): void {
    const { changeSlideCount } = AdaptPresentationCorrectSlidesCountActions;
    const target = AdditionalPagesMultiplierResolver.getSlideCountOfPages(pageCount, appModels);
    const coverSlides = SlidePositionTypeUtil.hasCover(appModels) ? 1 : 0;
    if (productType === ProductType.PHOTOBOOK) {
      if (!appModels.project.blockWorkspace) return;
      const endPapers = SlidePositionTypeUtil.areEndPapersInUse(appModels.project) ? 1 : 0;
      changeSlideCount(target, coverSlides + endPapers, endPapers, appModels);
    } else if (productType === ProductType.CALENDAR || productType === ProductType.SIMPLE_PRODUCT) {
      changeSlideCount(target, coverSlides, 0, appModels);
    }
  }

  /**
   * The first and the last slides named by the two counts stay as they are. What is between them is repeated in its
   * order, without the customer's photos, or cut at its end. Half a slide counts as a whole one.
   */
  static changeSlideCount(
    this: void,
    target: number,
    firstKept: number,
    lastKept: number,
    appModels: EditorSegments,
  ): void {
    const { presentation } = appModels;
    const { slides } = presentation;
    const count = slides.length;
    if (count === 0) throw new Error('Presentation is too short to fill with initial data');

    if (count >= target) {
      const surplus = Math.floor(NumberUtil.cap(count - target, 0, count - firstKept - lastKept));
      if (surplus >= 1) slides.splice(count - lastKept - surplus, surplus);
      return;
    }

    if (count <= firstKept) throw createTooShortError(count, firstKept, lastKept, target);
    for (let copied = 0; slides.length < target; copied += 1) {
      const countBefore = slides.length;
      // The source walks on into the copies, which stand in front of the last slides.
      const copy = SlideUtil.cloneSlideData(presentation, slides.get(firstKept + copied)!);
      SlideActions.addSlideToPresentation(copy, count - lastKept + copied, appModels);
      emptyCustomerPhotos(copy, appModels);
      if (slides.length > countBefore) continue;
      // The usual end for a range that ends with half a slide, such as 41 pages on spreads.
      YolEditorEventLogger.handleEvent({
        event: 'Presentation has reached its maximum number of pages before the requested number of slides',
        level: 'warning',
        trackAsError: true,
        data: { slidesCount: slides.length, targetSlidesCount: target },
      });
      return;
    }
  }
}

function emptyCustomerPhotos(slide: SlideData, appModels: EditorSegments): void {
  for (const { id, fileData } of slide.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE)) {
    if (fileData && fileData.repository !== RepositoryName.THEME_PHOTO) ContentImageActions.cleanImage(id, appModels);
  }
}

function createTooShortError(count: number, firstKept: number, lastKept: number, target: number): MobileError {
  const indent = '\n\t\t\t\t\t';
  return new MobileError({
    message:
      `${TOO_SHORT}. Try to clone slide that not exists. ` +
      `${indent}InitSlidesCount: ${count}, omitFirstSlidesCountForClone: ${firstKept},` +
      `${indent}omitLastSlidesCountForClone: ${lastKept}, targetSlidesCount: ${target}`,
    level: 'warning',
    type: 'notify',
    originalError: new Error(TOO_SHORT),
  });
}
