import type { Variant } from '@/common/offer/Variant';

/** What the editor remembers of the variant that a project was opened for. */
export type VariantInfo = Pick<
  Variant,
  'virtualProductHash' | 'tarnwellProductId' | 'productGroup' | 'editorProductGroup'
> &
  // Orders lack it.
  Partial<Pick<Variant, 'id'>>;
