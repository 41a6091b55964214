import type { PageSide } from '@/editor/kinds/PagePosition';

/** Of a book with end papers. The page after the cover is the inside of it, and so is the last one of the book: their neighbours open instead. */
export function getPageToOpen(tapped: PageSide, slideIndex: number, lastIndex: number): PageSide {
  if (slideIndex === lastIndex) return 'left';
  return slideIndex === 1 ? 'right' : tapped;
}
