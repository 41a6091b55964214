import type { PageSide } from '@/editor/kinds/PagePosition';

interface TaggedSlide {
  setSelectedLayoutTagId(tagId: string, page: PageSide): void;
}

const numbersFrom = (first: number): string[] => Array.from({ length: 10 }, (_, index) => String(first + index));

/** By family: the tags for 1 to 10 photos on the page, or one tag for any number. */
const tagIdsByFamily = new Map<string, readonly string[]>([
  ['75', ['2091']],
  ['147', ['2516']],
  ['14', [...numbersFrom(694).slice(0, 9), '704']],
  ['114', [...numbersFrom(694).slice(0, 9), '704']],
  ['78', numbersFrom(2267)],
  ['79', numbersFrom(2279)],
]);

export const LayoutTagUtil = {
  /** Presets the layouts that a page offers first, where the product family has a rule for it. */
  getLayoutTagIdForPage(familyId: string, photoSlots: number, slide: TaggedSlide, page: PageSide): void {
    const tagIds = tagIdsByFamily.get(familyId);
    if (!tagIds) return;
    const index = Math.min(Math.max(photoSlots, 1), tagIds.length) - 1;
    slide.setSelectedLayoutTagId(tagIds[index]!, page);
  },
};
