import { afterAll } from 'vitest';
import { Offer } from '@/stores/offer/Offer';
import type { OfferResponse } from '@/stores/offer/OfferValidatorUtil';
import { buildOffer } from '../backend/shop/offer/buildOffer';
import { regionOf } from '../backend/shop/regions';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { longestFrame } from './support/longestFrame';
import { median, row } from './support/measure';

/** 200 products with 10 variants each, in 20 categories. */
function createLargeOffer(origin: string) {
  const offer = buildOffer(regionOf('pl'), origin);
  const products = offer.categories.flatMap((category) => category.products);
  const categories = Array.from({ length: 20 }, (_, index) => {
    const category = offer.categories[index % offer.categories.length]!;
    return {
      ...category,
      id: index + 1,
      products: Array.from({ length: 10 }, (_unused, position) => {
        const product = products[position % products.length]!;
        const variants = Array.from({ length: 10 }, (_other, number) => ({
          ...product.variants[number % product.variants.length]!,
          id: index * 1000 + position * 10 + number,
        }));
        return { ...product, id: index * 100 + position, variants };
      }),
    };
  });
  return {
    ...offer,
    categories,
    campaigns: [],
    banners: offer.banners.map((banner) => ({ ...banner, offerReference: { id: 1, offerTarget: 'QvmCategoryData' } })),
  };
}

const fail = (error: unknown) => {
  throw error;
};

row('Check an offer of 200 products with 10 variants and build its objects', async () => {
  const text = JSON.stringify(createLargeOffer('https://shop.example'));
  const data = JSON.parse(text) as OfferResponse;
  return {
    figure: await median(() => new Offer(data, { logWarning: fail, logError: fail })),
    comparedWith: 'JSON.parse',
    reference: await median(() => JSON.parse(text)),
    limit: 3,
  };
});

let app: OpenApp | undefined;
afterAll(() => app?.close());

row('Longest frame while its home screen scrolls, processor slowed 4 times', async () => {
  app = await openApp();
  const { page, address } = app;
  await page.waitForFunction(() => window.device);
  await page.evaluate(() => window.device?.setAccess('all'));
  await page.route('**/shop/offer', (route) => route.fulfill({ json: createLargeOffer(address) }));
  await page.goto(address);
  await page.getByRole('button', { name: 'Fotoksiążki' }).first().waitFor();
  await page.waitForTimeout(2000);

  // Chromium's made-up finger doesn't move the page.
  const scroll = { x: 195, y: 600, speed: 1500, gestureSourceType: 'mouse' } as const;
  const figure = await longestFrame(page, async (session) => {
    await session.send('Input.synthesizeScrollGesture', { ...scroll, yDistance: -2500 });
    await session.send('Input.synthesizeScrollGesture', { ...scroll, yDistance: 2500 });
  });
  return { figure, comparedWith: 'a frame that nobody notices', reference: 50, limit: 1 };
});
