/*
 * Compares two sets of page limits field by field, which lets a reload recognise that the limits
 * stayed the same although their attribute changed.
 */
import type { PagesSettings } from '@/engine/model/project/PagesSettings';

export class PagesSettingsUtil {
  /** No settings equal no other ones. */
  static arePageSettingsEqual(a: PagesSettings | null | undefined, b: PagesSettings | null | undefined): boolean {
    if (!a || !b) return false;
    return (
      a.pagesFrom === b.pagesFrom &&
      a.pagesTo === b.pagesTo &&
      a.pagesInitial === b.pagesInitial &&
      a.additionalPagesMultiplier === b.additionalPagesMultiplier
    );
  }
}
