import { ProductType } from '@/engine/constants/ProductType';

interface CountedFamily {
  readonly productType: ProductType;
  readonly pagesPerSlide: number;
}

interface BookWorkspaces {
  readonly coverWorkspace: object | null;
  readonly blockWorkspace: { readonly areFirstAndLastPageNotEditable: boolean } | null;
}

export const PresentationUtil = {
  /** The pages as customers count them: without the cover and the end papers of a book. */
  getNumberOfPagesFromSlidesNumber(
    slideCount: number,
    { productType, pagesPerSlide }: CountedFamily,
    { coverWorkspace, blockWorkspace }: BookWorkspaces,
  ): number {
    if (productType !== ProductType.PHOTOBOOK) return slideCount * pagesPerSlide;
    if (!blockWorkspace) return 0;
    const hasEndPapers = blockWorkspace.areFirstAndLastPageNotEditable;
    const endPapers = hasEndPapers ? 2 : 0;
    if (!coverWorkspace) return slideCount * pagesPerSlide - endPapers;
    if (slideCount <= 1) return 0;
    if (slideCount === 2) return hasEndPapers ? 1 : pagesPerSlide;
    return (slideCount - 1) * pagesPerSlide - endPapers;
  },
};
