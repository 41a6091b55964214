import { t } from '@/i18n/t';

interface PriceKind {
  isLowest?: boolean;
  isPerPiece?: boolean;
}

/** What a screen reader says of a tile or a card: the name alone would leave out what matters most after it. */
export function describeOffer(
  name: string,
  price: { readonly formattedPrice: string },
  { isLowest = false, isPerPiece = false }: PriceKind = {},
): string {
  const prefix = isLowest ? `${t('productCard:priceFrom.text')} ` : '';
  const suffix = isPerPiece ? `/${t('productCard:pricePiece.text')}` : '';
  return `${name}, ${prefix}${price.formattedPrice}${suffix}`;
}
