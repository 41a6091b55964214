/** Both sides of the cover, and the inside of its front, as they are counted before page 1. */
const COVER_LEFT = -2;
const COVER_RIGHT = -1;
const INNER_COVER_LEFT = 0;

export interface PageNumberLabels {
  readonly leftPageNumber: number;
  readonly rightPageNumber: number;
  readonly shouldShowCoverLeftPageLabel: boolean;
  readonly shouldShowCoverRightPageLabel: boolean;
  readonly shouldShowInnerCoverLeftPageLabel: boolean;
  readonly shouldShowInnerCoverRightPageLabel: boolean;
  readonly shouldShowNumberForTheLeftPage: boolean;
  readonly shouldShowNumberForTheRightPage: boolean;
}

interface LabelledSlide {
  readonly slideIndex: number;
  readonly isLast: boolean;
  readonly pagesPerSlide: number;
  readonly showCoverLabels: boolean;
  /** The outer pages of the block are glued to the cover, and don't count. */
  readonly hasEndPapers: boolean;
}

/** What stands below the pages of a slide: their numbers, or which side of the cover they are. */
export function getPageNumberLabels(slide: LabelledSlide): PageNumberLabels {
  const { slideIndex, isLast, showCoverLabels, hasEndPapers } = slide;
  const isSinglePage = slide.pagesPerSlide === 1;
  const pagesBefore = hasEndPapers || slideIndex === 0 ? 2 : 1;
  const leftPageNumber = isSinglePage ? slideIndex : 2 * slideIndex - pagesBefore;
  const rightPageNumber = isSinglePage ? slideIndex : leftPageNumber + 1;
  const shouldShowCoverLeftPageLabel = showCoverLabels && leftPageNumber === COVER_LEFT;
  const shouldShowCoverRightPageLabel = showCoverLabels && rightPageNumber === COVER_RIGHT;
  return {
    leftPageNumber,
    rightPageNumber,
    shouldShowCoverLeftPageLabel,
    shouldShowCoverRightPageLabel,
    shouldShowInnerCoverLeftPageLabel: showCoverLabels && leftPageNumber === INNER_COVER_LEFT,
    shouldShowInnerCoverRightPageLabel: showCoverLabels && hasEndPapers && isLast,
    shouldShowNumberForTheLeftPage:
      !shouldShowCoverLeftPageLabel && !isSinglePage && leftPageNumber !== INNER_COVER_LEFT,
    shouldShowNumberForTheRightPage: !shouldShowCoverRightPageLabel && (isSinglePage || !hasEndPapers || !isLast),
  };
}
