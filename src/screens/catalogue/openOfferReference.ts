import { router } from '@/platform/router';
import type { Offer } from '@/stores/offer/Offer';
import { type OfferReference, OfferTarget } from '@/stores/offer/OfferReference';

/** Shows what the reference points to; does nothing when it points nowhere. */
export function openOfferReference(
  offer: Offer | null,
  { id, offerTarget }: Pick<OfferReference, 'id' | 'offerTarget'>,
) {
  switch (offerTarget) {
    case OfferTarget.Category:
      return router.navigate({ pathname: '/category/[id]', params: { id } });
    case OfferTarget.Product:
      return router.navigate({ pathname: '/product-card/[id]', params: { id } });
    case OfferTarget.Campaign:
      return router.navigate({ pathname: '/campaign/[id]', params: { id } });
    case OfferTarget.Variant: {
      // The screen of variants shows a whole product.
      const product = offer?.getProductByVariantId(id);
      if (!product) return undefined;
      return router.navigate({ pathname: '/variants/[id]', params: { id: product.id, variantId: id } });
    }
    default:
      return undefined;
  }
}
