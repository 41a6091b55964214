/*
 * Takes the page limits and the multiplier out of the document's settings as read-only numbers,
 * which later changes to the document don't reach.
 */
import type * as Engine from '@/editor/kinds/Engine';

/** How many pages a project may have. */
export class PagesSettings {
  readonly pagesFrom: number;
  readonly pagesTo: number;
  readonly pagesInitial: number;
  readonly additionalPagesMultiplier: number;

  constructor({ pagesFrom, pagesTo, pagesInitial, additionalPagesMultiplier }: Engine.PagesSettings) {
    this.pagesFrom = pagesFrom;
    this.pagesTo = pagesTo;
    this.pagesInitial = pagesInitial;
    this.additionalPagesMultiplier = additionalPagesMultiplier;
  }
}
