import { AFDataObject } from '@/engine/base/AFDataObject';

/** How many pages a project may have. */
export class PagesSettings extends AFDataObject {
  static className = 'PagesSettings';

  pagesFrom = 0;
  pagesTo = 0;
  /** Pages of a new project. */
  pagesInitial = 0;
  /** The step between allowed page counts. */
  additionalPagesMultiplier = 1;
}
