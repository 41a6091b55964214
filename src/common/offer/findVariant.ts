import type { Variant } from './Variant';

/** Of the variants of a product the same one, else the first. `productId` is the editor's. */
export function findVariant(
  variants: readonly Variant[],
  productId: string,
  virtualProductHash?: string,
): Variant | undefined {
  const ofProduct = variants.filter(({ tarnwellProductId }) => tarnwellProductId === productId);
  return ofProduct.find((variant) => variant.virtualProductHash === virtualProductHash) ?? ofProduct[0];
}
