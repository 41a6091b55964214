import { router } from '@/platform/router';
import type { Offer } from '@/stores/offer/Offer';
import { type OfferReference, OfferTarget } from '@/stores/offer/OfferReference';

/** Shows what the reference points to; does nothing when it points nowhere. */
export function openOfferReference(offer: Offer | null, { id, offerTarget, referenceRoutePath }: OfferReference): void {
  if (!referenceRoutePath) return;
  if (offerTarget !== OfferTarget.Variant) {
    router.navigate({ pathname: `${referenceRoutePath}/[id]` as const, params: { id } });
    return;
  }
  // The screen of variants shows a whole product.
  const product = offer?.getProductByVariantId(id);
  if (product) router.navigate({ pathname: '/variants/[id]', params: { id: product.id, variantId: id } });
}
