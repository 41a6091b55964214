/*
 * Turns a project's page settings into the list of page counts it may have, and answers questions
 * about adding or removing slides from that list. A slide count is first converted to pages, then
 * compared with the list, and where a number of slides is the answer, the pages are converted
 * back. Nothing is stored or changed, so each answer reflects the models as they are at the call.
 */
import { ProductType } from '@/engine/constants/ProductType';
import { PagesSlideCorrelationsResolver } from '@/engine/geometry/PagesSlideCorrelationsResolver';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { SM } from '@/engine/settings/SM';

/** Which page counts a project may have. Without a number of slides, the presentation's own counts. */
export class AdditionalPagesMultiplierResolver {
  /**
   * Adding heeds the steps if either the product family or the global setting asks for it, whereas
   * removing looks at the family alone.
   */
  static shouldRespectAdditionalPagesMultiplierWhileSlidesAdding({ productFamily }: EditorSegments): boolean {
    return productFamily.groupSlidesByPagesMultiplier || SM.settings.respectAdditionalPagesMultiplierWhileAddingSlides;
  }

  static shouldRespectAdditionalPagesMultiplierWhileSlidesRemoving({ productFamily }: EditorSegments): boolean {
    return productFamily.groupSlidesByPagesMultiplier;
  }

  /** Ascending. Below the initial count the steps start at the minimum, from there on at the initial count. */
  static getAvailablePagesConfiguration({
    project,
    productFamily,
  }: Pick<EditorSegments, 'project' | 'productFamily'>): number[] {
    if (!project.pagesSettings) return [];
    const { pagesFrom, pagesTo, pagesInitial, additionalPagesMultiplier } = project.pagesSettings;
    // A multiplier below 1, such as 0, becomes 1, because the loops below would never end with a
    // step of 0.
    const step = additionalPagesMultiplier >= 1 ? additionalPagesMultiplier : 1;
    const pagesPerSlide = PagesSlideCorrelationsResolver.getPagesPerSlide(productFamily);
    const counts: number[] = [];
    for (let count = pagesFrom; count < pagesInitial; count += step) counts.push(count);
    for (let count = pagesInitial; count <= pagesTo; count += step) counts.push(count);
    // Counts that would leave a slide partly filled drop out. With a range of 20 to 32, an initial
    // count of 24, a step of 3 and two pages per slide, the loops give 20, 23, 24, 27, 30, and 20,
    // 24, 30 remain.
    return counts.filter((count) => count % pagesPerSlide === 0);
  }

  /**
   * The resulting page count must itself be in the list; lying within the range is not enough.
   */
  static canAddSpecificNumberOfSlides(
    slidesToAdd: number,
    slideCount: number | undefined,
    appModels: EditorSegments,
  ): boolean {
    const count = (slideCount ?? appModels.presentation.slides.length) + slidesToAdd;
    const pages = AdditionalPagesMultiplierResolver.getPageCountOfSlides(count, appModels);
    return isAnyCountAvailable(appModels, (available) => available === pages);
  }

  /**
   * True as soon as a higher count exists, however far away, so a single further slide may still
   * land between two allowed counts.
   */
  static canAddMoreSlides(slideCount: number | undefined, appModels: EditorSegments): boolean {
    const pages = AdditionalPagesMultiplierResolver.getPageCountOfSlides(slideCount, appModels);
    return isAnyCountAvailable(appModels, (count) => count > pages);
  }

  static canRemoveMoreSlides(slideCount: number | undefined, appModels: EditorSegments): boolean {
    const pages = AdditionalPagesMultiplierResolver.getPageCountOfSlides(slideCount, appModels);
    return isAnyCountAvailable(appModels, (count) => count < pages);
  }

  /** Up to the next allowed page count; 0 when there is none. */
  static getCorrectNumberOfSlidesToAdd(slideCount: number | undefined, appModels: EditorSegments): number {
    const { project, productFamily } = appModels;
    if (!project.pagesSettings) return 1;
    const { pagesFrom, pagesTo } = project.pagesSettings;
    const pages = AdditionalPagesMultiplierResolver.getPageCountOfSlides(slideCount, appModels);
    // At the maximum nothing more fits, and below the minimum this method proposes nothing either.
    if (pages >= pagesTo || pages < pagesFrom) return 0;
    // The list ascends, so the first match is also the nearest higher count.
    const next = AdditionalPagesMultiplierResolver.getAvailablePagesConfiguration(appModels).find(
      (count) => count > pages,
    );
    // From pages back to slides: going from 24 to 30 pages with two pages per slide gives 3.
    return next === undefined ? 0 : (next - pages) / PagesSlideCorrelationsResolver.getPagesPerSlide(productFamily);
  }

  /** Between two allowed page counts the higher one wins. */
  static getNearestCorrectNumberOfSlides(slideCount: number | undefined, appModels: EditorSegments): number {
    const { pagesSettings } = appModels.project;
    // Unlike the other methods, this one needs a range of pages, so callers must make sure that
    // there is one.
    if (!pagesSettings) throw new Error('Pages settings are not defined');
    const { pagesFrom, pagesTo } = pagesSettings;
    const wanted = slideCount ?? appModels.presentation.slides.length;
    const pages = AdditionalPagesMultiplierResolver.getPageCountOfSlides(wanted, appModels);
    if (AdditionalPagesMultiplierResolver.getAvailablePagesConfiguration(appModels).includes(pages)) return wanted;
    if (pages >= pagesTo) return AdditionalPagesMultiplierResolver.getSlideCountOfPages(pagesTo, appModels);
    if (pages <= pagesFrom) return AdditionalPagesMultiplierResolver.getSlideCountOfPages(pagesFrom, appModels);
    // Here the count lies strictly inside the range. At 26 pages, with 30 as the next allowed
    // count and two pages per slide, 2 slides are added.
    return wanted + AdditionalPagesMultiplierResolver.getCorrectNumberOfSlidesToAdd(wanted, appModels);
  }

  static getPageCountOfSlides(
    slideCount: number | undefined,
    { productFamily, project, presentation }: EditorSegments,
  ): number {
    // Only a missing count falls back to the presentation; 0 is taken as a real count.
    return PagesSlideCorrelationsResolver.getPageCountFromSlidesCount(
      productFamily,
      project,
      project.params,
      slideCount ?? presentation.slides.length,
    );
  }

  /** Not rounded. For calendars and simple products, the general conversion answers the page count itself. */
  static getSlideCountOfPages(pageCount: number, appModels: EditorSegments): number {
    const { productFamily } = appModels;
    const { productType } = productFamily;
    const count = PagesSlideCorrelationsResolver.getSlideCountFromPageCount(pageCount, productType, appModels);
    return productType === ProductType.CALENDAR || productType === ProductType.SIMPLE_PRODUCT
      ? count / PagesSlideCorrelationsResolver.getPagesPerSlide(productFamily)
      : count;
  }
}

/** A project without a range of pages allows any. */
function isAnyCountAvailable(appModels: EditorSegments, test: (count: number) => boolean): boolean {
  // With a range whose list turns out empty, the answer is false for every test.
  if (!appModels.project.pagesSettings) return true;
  return AdditionalPagesMultiplierResolver.getAvailablePagesConfiguration(appModels).some(test);
}
