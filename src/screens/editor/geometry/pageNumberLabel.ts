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
}

/** What stands below the pages of a slide: their numbers, or which side of the cover they are. */
export function getPageNumberLabels(slide: LabelledSlide): PageNumberLabels {
  const { slideIndex, isLast, showCoverLabels } = slide;
  const isSinglePage = slide.pagesPerSlide === 1;
  const leftPageNumber = isSinglePage ? slideIndex : 2 * slideIndex - 2;
  const rightPageNumber = isSinglePage ? slideIndex : 2 * slideIndex - 1;
  const shouldShowCoverLeftPageLabel = showCoverLabels && leftPageNumber === COVER_LEFT;
  const shouldShowCoverRightPageLabel = showCoverLabels && rightPageNumber === COVER_RIGHT;
  return {
    leftPageNumber,
    rightPageNumber,
    shouldShowCoverLeftPageLabel,
    shouldShowCoverRightPageLabel,
    shouldShowInnerCoverLeftPageLabel: showCoverLabels && leftPageNumber === INNER_COVER_LEFT,
    shouldShowInnerCoverRightPageLabel: showCoverLabels && isLast,
    shouldShowNumberForTheLeftPage: !shouldShowCoverLeftPageLabel && !isSinglePage && slideIndex !== 1,
    shouldShowNumberForTheRightPage: !shouldShowCoverRightPageLabel && (isSinglePage || !isLast),
  };
}
