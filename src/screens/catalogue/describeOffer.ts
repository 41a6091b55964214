import { t } from '@/i18n/t';

/** What a screen reader says of a tile or a card: the name alone would leave out what matters most after it. */
export const describeOffer = (
  name: string,
  price: { readonly formattedPrice: string },
  isLowestPrice = false,
): string => `${name}, ${isLowestPrice ? `${t('productCard:priceFrom.text')} ` : ''}${price.formattedPrice}`;
