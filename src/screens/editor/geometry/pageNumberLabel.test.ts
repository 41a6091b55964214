/*
 * Turns the numbers and flags for each slide into one readable caption, so that a whole book can
 * be compared as a list of strings. Each row of the table is a book of five slides.
 */
import { expect, test } from 'vitest';
import { getPageNumberLabels } from './pageNumberLabel';

/** The captions of all slides, left and right, as they are read. */
function readCaptions(
  slideCount: number,
  pagesPerSlide: number,
  showCoverLabels: boolean,
  hasEndPapers = true,
): string[] {
  return Array.from({ length: slideCount }, (_, slideIndex) => {
    const isLast = slideIndex === slideCount - 1;
    const labels = getPageNumberLabels({ slideIndex, isLast, pagesPerSlide, showCoverLabels, hasEndPapers });
    const left = [
      labels.shouldShowNumberForTheLeftPage && labels.leftPageNumber,
      labels.shouldShowCoverLeftPageLabel && 'back',
      labels.shouldShowInnerCoverLeftPageLabel && 'inner',
    ];
    const right = [
      labels.shouldShowNumberForTheRightPage && labels.rightPageNumber,
      labels.shouldShowCoverRightPageLabel && 'front',
      labels.shouldShowInnerCoverRightPageLabel && 'inner',
    ];
    // Compares with false instead of testing for truth, because page number 0 is a caption too:
    // the first single page reads "inner | 0".
    const read = (texts: (string | number | false)[]) => texts.filter((text) => text !== false).join(' ');
    return `${read(left)} | ${read(right)}`;
  });
}

// With end papers slide 1 starts at 2 × 1 − 2 = 0, the inside of the cover; without them at 2 × 1
// − 1 = 1. Slide 0 starts at -2 either way.
test.each<[string, number, boolean, string[], boolean?]>([
  ['of a book with its cover', 2, true, ['back | front', 'inner | 1', '2 | 3', '4 | 5', '6 | inner']],
  ['of a book without its cover', 2, false, ['-2 | -1', ' | 1', '2 | 3', '4 | 5', '6 | ']],
  ['of a book without end papers', 2, true, ['back | front', '1 | 2', '3 | 4', '5 | 6', '7 | 8'], false],
  ['with one page a slide', 1, true, ['inner | 0', ' | 1', ' | 2', ' | 3', ' | 4 inner']],
])('the pages %s are numbered', (_, pagesPerSlide, showCoverLabels, captions, hasEndPapers = true) => {
  expect(readCaptions(5, pagesPerSlide, showCoverLabels, hasEndPapers)).toEqual(captions);
});
