import type { Variant } from './Variant';

/** What tells a variant from the others of its product. */
export type VariantKey = Partial<Pick<Variant, 'virtualProductHash' | 'id'>>;

/**
 * Of the variants of a product the same one, else the first. `productId` is the editor's. The shop renews its hashes from
 * time to time; the id stays.
 */
export function findVariant(
  variants: readonly Variant[],
  productId: string,
  { virtualProductHash, id }: VariantKey = {},
): Variant | undefined {
  const ofProduct = variants.filter(({ tarnwellProductId }) => tarnwellProductId === productId);
  return (
    ofProduct.find((variant) => variant.virtualProductHash === virtualProductHash) ??
    ofProduct.find((variant) => variant.id === id) ??
    ofProduct[0]
  );
}
