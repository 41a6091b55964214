import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { regionOf } from '../regions';
import { buildOffer } from './buildOffer';
import { deliveryDates } from './deliveryDates';
import type { OfferReference } from './types';

const pictures = join(__dirname, '..', '..', 'pictures');

test.each([
  ['pl.shop.example', 'PLN', 'Fotoksiążki'],
  ['de.shop.example', 'EUR', 'Fotobücher'],
  ['it.shop.example', 'EUR', 'Fotolibri'],
  ['fr.shop.example', 'EUR', 'Livres photo'],
  ['uk.shop.example', 'GBP', 'Photobooks'],
  ['es.shop.example', 'EUR', 'Fotolibros'],
  ['cz.shop.example', 'CZK', 'Fotoknihy'],
])('the offer of %s is in %s, leads nowhere wrong and lacks no picture', (domain, currency, firstCategory) => {
  const offer = buildOffer(regionOf(domain), 'http://shop');
  expect(offer.categories[0]?.name).toBe(firstCategory);

  const text = JSON.stringify(offer);
  expect(new Set(text.match(/"currency":"\w+"/g))).toEqual(new Set([`"currency":"${currency}"`]));
  const missing = [...text.matchAll(/http:\/\/shop\/pictures\/([^"]+)/g)].filter(
    ([, file]) => !existsSync(join(pictures, file!)),
  );
  expect(missing).toEqual([]);

  const products = offer.categories.flatMap((category) => category.products);
  const ids: Record<OfferReference['offerTarget'], number[]> = {
    QvmCategoryData: offer.categories.map(({ id }) => id),
    QvmProductData: products.map(({ id }) => id),
    QvmVariantData: products.flatMap(({ variants }) => variants.map(({ id }) => id)),
    QvmCampaignData: offer.campaigns.map(({ id }) => id),
  };
  for (const { offerReference } of [...offer.banners, ...offer.campaigns.flatMap((campaign) => campaign.products)]) {
    expect(ids[offerReference.offerTarget]).toContain(offerReference.id);
  }
  for (const { price, strikePrice } of products.flatMap(({ variants }) => variants)) {
    expect(price.value).toBeGreaterThan(0);
    expect(strikePrice?.value ?? Infinity).toBeGreaterThan(price.value);
  }
});

test('delivery dates skip the weekend', () => {
  const friday = new Date('2026-01-02T15:00:00Z');
  expect(deliveryDates(friday, true)).toEqual({
    isExpressAvailable: true,
    expressDeliveryDate: '2026-01-06T12:00:00',
    standardDeliveryDateFrom: '2026-01-09T12:00:00',
    standardDeliveryDateTo: '2026-01-13T12:00:00',
  });
});
