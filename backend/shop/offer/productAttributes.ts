import type { ShopTexts } from '../texts/types';
import type { CatalogueProduct } from './catalogue';
import type { AttributeRow, Image, Product } from './types';

/** The lists under a product: delivery, and what else is good to know. */
export function productAttributes(
  product: CatalogueProduct,
  { delivery, promise }: ShopTexts,
  image: (name: string) => Image,
  promoCode: string,
): Product['productAttributes'] {
  const row = (
    type: AttributeRow['type'],
    icon: string,
    { label, sub, header, text }: ShopTexts['promise']['quality'],
    picture: string,
  ): AttributeRow => ({
    details: { header, text, image: image(picture) },
    label,
    themeColor: '#F6F1EA',
    icon: image(`icon-${icon}`),
    promoCode: '',
    sub,
    type,
  });
  const express = row('delivery_express', 'express', delivery.express, 'detail-parcel');
  const standard = row('delivery_standard', 'standard', delivery.standard, 'detail-parcel');
  const quality = row('other', 'heart', promise.quality, `${product.key}-2`);
  // A row with a code shows the code to copy and opens no details.
  const code: AttributeRow = {
    details: { header: '', text: '', image: { src: '', timestamp: null } },
    label: promise.code.label,
    themeColor: '#F2D3C2',
    icon: image('icon-percent'),
    promoCode,
    sub: promise.code.sub,
    type: 'other',
  };
  const isBook = product.slug.startsWith('fotoksiazka');
  return [
    { name: delivery.title, rows: product.hasExpress ? [express, standard] : [standard] },
    { name: promise.title, rows: isBook ? [code, quality] : [quality] },
  ];
}
