/*
 * Checks what an offer keeps of the shop's answer, what it reports as dropped, and how its
 * lookups, prices and texts behave. Most cases take a fresh sample, spoil one spot in it and pass
 * it through `build`, which collects the offer or the error together with the logged messages. The
 * expected ids and counts come from the sample shop, so a change there can break tests here.
 */
import { expect, test, vi } from 'vitest';
import { buildOffer } from '../../../backend/shop/offer/buildOffer';
import { regionOf } from '../../../backend/shop/regions';
import { Offer } from './Offer';
import { OfferProduct } from './OfferProduct';
import { OfferReference } from './OfferReference';
import type { OfferResponse } from './OfferValidatorUtil';
import { ProductAttributesUtil } from './ProductAttributesUtil';

type Sample = ReturnType<typeof buildOffer>;
/**
 * Cloned because the cases write into the sample; a change must not reach the next case.
 */
const sample = (region = 'pl'): Sample => structuredClone(buildOffer(regionOf(region), 'http://shop'));

/** Spoils the sample offer, builds it and tells the warnings and what is left of it. */
function build(spoil: (offer: Sample) => void) {
  const data = sample();
  spoil(data);
  // Taken after the spoiling, so that the later comparison sees only what the constructor does.
  const before = JSON.stringify(data);
  const logWarning = vi.fn<(error: unknown, extra?: unknown) => void>();
  const logError = vi.fn<(error: unknown, extra?: unknown) => void>();
  let offer: Offer | undefined;
  let thrown: unknown;
  try {
    offer = new Offer(data as OfferResponse, { logWarning, logError });
  } catch (error) {
    // Kept instead of thrown on, so that a test can look at the error and at the warnings logged
    // before it.
    thrown = error;
  }
  // Building must not change its input, not even when it fails halfway.
  expect(JSON.stringify(data)).toBe(before);
  // The first argument of each call is the error; the extra details are not compared.
  const messages = (calls: unknown[][]) => calls.map(([error]) => (error as Error).message);
  return { offer, thrown, warnings: messages(logWarning.mock.calls), errors: messages(logError.mock.calls) };
}

/**
 * The currency is in lower case, unlike the 'PLN' used further down, and the cases expect it to be
 * refused.
 */
const bad = { value: 1, currency: 'pln' } as never;
/**
 * Removes the key itself. That differs from null, which some fields may hold: a from-price of null
 * passes without a warning.
 */
const without = (item: object, key: string) => Reflect.deleteProperty(item, key);
/** No banner and no campaign points to it. */
const linen = (offer: Sample) => offer.categories[0]!.products[1]!;

test.each(['pl', 'de', 'gb', 'cz'])('the sample shop of region "%s" sends nothing that is dropped', (region) => {
  // One mock takes both warnings and errors, so a single check covers them.
  const report = vi.fn<() => void>();
  const offer = new Offer(sample(region) as OfferResponse, { logWarning: report, logError: report });
  expect(report).not.toHaveBeenCalled();
  expect(offer.categories).toHaveLength(8);
});

// Each row holds a title, the way to spoil the sample, and the warnings in the order they are
// logged. Consequences follow their cause: a bad variant first, then the product and the category
// it leaves empty, and last the banner that pointed there.
test.each<[string, (offer: Sample) => void, string[]]>([
  [
    'a key that is missing instead of null',
    (offer) => without(linen(offer).variants[0]!, 'variantCompositionLabel'),
    ['Invalid variant schema'],
  ],
  [
    'a former price in a strange currency',
    (offer) => (linen(offer).variants[0]!.strikePrice = bad),
    ['Invalid variant price currency'],
  ],
  [
    'a former price in a strange currency in a price list',
    (offer) => (linen(offer).variants[0]!.pricesList[1]!.strikePrice = bad),
    ['Invalid variant price list currency'],
  ],
  ['a from-price in a strange currency', (offer) => (linen(offer).minimalPrice = bad), ['Invalid product currency']],
  ['a from-price of null', (offer) => (linen(offer).minimalPrice = null), []],
  [
    'a label without a colour',
    (offer) => (linen(offer).variants[0]!.label = { color: null as never, text: 'New' }),
    [],
  ],
  ['a number as a name', (offer) => (linen(offer).name = 5 as never), ['Invalid product schema']],
  [
    'a missing list of small pictures',
    (offer) => without(linen(offer), 'introductionImages'),
    ['Invalid product schema'],
  ],
  [
    'the last variant of the last product of a category, and the banner that points there',
    (offer) => (offer.categories.find(({ id }) => id === 5)!.products[0]!.variants = [{ id: 511 } as never]),
    [
      'Invalid variant schema',
      'Product without any valid variant',
      'Category without any valid product',
      'Invalid banner offer reference',
    ],
  ],
  [
    'a campaign without products, and the banner that points to it',
    (offer) => (offer.campaigns[0]!.products = []),
    ['Campaign without any valid product', 'Invalid banner offer reference'],
  ],
  [
    'a campaign tile whose category is gone',
    (offer) => {
      offer.campaigns[0]!.products[0]!.offerReference = { id: 6, offerTarget: 'QvmCategoryData' };
      without(
        offer.categories.find(({ id }) => id === 6)!,
        'gridItem',
      );
    },
    ['Invalid category schema', 'Invalid campaign product offer reference', 'Invalid banner offer reference'],
  ],
  [
    'an empty campaign, but no tile that points to it',
    (offer) => {
      // The new campaign is a copy of the first with no products, so it is dropped itself. The
      // tile that points to it brings no second warning.
      offer.campaigns.push({ ...offer.campaigns[0]!, id: 2, products: [] });
      offer.campaigns[0]!.products[0]!.offerReference = { id: 2, offerTarget: 'QvmCampaignData' };
    },
    ['Campaign without any valid product'],
  ],
  [
    'a banner that points nowhere, and one without picture',
    (offer) => {
      offer.banners[0]!.offerReference.offerTarget = 'QvmBlancData' as never;
      offer.banners[1]!.image = null as never;
    },
    ['Invalid banner offer reference', 'Invalid banner schema'],
  ],
  [
    'a category without a list of products',
    ({ categories }) => without(categories.at(-1)!, 'products'),
    ['Category without any valid product'],
  ],
  [
    'the banner of a campaign when no campaigns are sent',
    (offer) => without(offer, 'campaigns'),
    ['Invalid banner offer reference'],
  ],
])('%s: dropped with all that hangs on it, and reported', (_, spoil, expected) => {
  const { offer, warnings } = build(spoil);
  // Compares order and number too, so an extra warning fails the case as much as a missing one.
  expect(warnings).toEqual(expected);
  // Most of the eight categories must survive one spoilt spot. This also fails when no offer was
  // built.
  expect(offer?.categories.length).toBeGreaterThan(4);
});

test('without any category there is no offer', () => {
  const { thrown, warnings } = build((offer) => without(offer, 'categories'));
  expect(String(thrown)).toBe('Error: Empty categories');
  // Campaigns are checked before the offer gives up, and with no categories a campaign has lost
  // its valid tiles.
  expect(warnings).toContain('Campaign without any valid product');
});

test('categories that are no list spoil the whole answer', () => {
  const { thrown, errors } = build((offer) => (offer.categories = {} as never));
  // Here the failure goes out as an error, not a warning, and the original TypeError still reaches
  // the caller.
  expect(errors).toEqual(['Offer validation failed']);
  expect(thrown).toBeInstanceOf(TypeError);
});

test('categories stand in their column by order; equal orders keep the order of the offer', () => {
  const { offer } = build(({ categories }) => {
    categories.forEach(({ gridItem }, index) => {
      // Even places get an unknown column, which counts as left; odd places go to the right.
      gridItem.column = index % 2 ? 'R' : ('middle' as never);
      // The first four categories get order 1 and the later ones 0, so the later ones must come
      // first.
      gridItem.order = index < 4 ? 1 : 0;
    });
  });
  // The left column holds places 0, 2, 4 and 6 with the orders 1, 1, 0 and 0. Sorted, that gives
  // the places 4, 6, 0 and 2, which are the ids 3, 7, 1 and 6.
  expect(offer?.categoriesForGridColum('L').map(({ id }) => id)).toEqual([3, 7, 1, 6]);
  expect(offer?.categoriesForGridColum('R').map(({ id }) => id)).toEqual([2, 8, 4, 5]);
});

test('lookups find what the offer holds and answer nothing otherwise', () => {
  const { offer } = build(() => undefined);
  const { campaigns, categories } = sample();
  const products = categories.flatMap((category) => category.products);
  expect(offer?.getProductByVariantId(412)?.id).toBe(41);
  expect(offer?.getCategoryThemeColorByProductId(41)).toBe('#CFE0D4');
  expect(offer?.getVariantByTarnwellProductId('782')?.id).toBe(412);
  // The sample's banners lead to a campaign, a category, a product and, for the last one, nothing
  // that has a title.
  expect(offer?.banners.map((banner) => offer.getBannerTitle(banner))).toEqual([
    campaigns[0]!.header,
    categories.find(({ id }) => id === 6)!.name,
    products.find(({ id }) => id === 51)!.name,
    undefined,
  ]);
  // An empty number must find nothing either, rather than some variant.
  expect([offer?.getProductById(0), offer?.getCampaignById(9), offer?.getVariantByTarnwellProductId('')]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test("a product's own price wins only when it is lower than every row", () => {
  const json = linen(sample());
  const price = (value: number) => ({ value, currency: 'PLN' as const });
  const best = (own: number) => {
    // Both the price and the list are overwritten on each call, so the calls do not affect one
    // another.
    json.variants[0]!.price = price(own);
    json.variants[0]!.pricesList = [{ text: 'row', price: price(10), strikePrice: null }];
    return new OfferProduct({ ...json, variants: [json.variants[0]!] }).bestPriceOption.text;
  };
  // The row costs 10. At 9 the variant's own price wins and has an empty text; at 10 the tie goes
  // to the row, and at 11 the row is cheaper.
  expect([best(9), best(10), best(11)]).toEqual(['', 'row', 'row']);
});

test('a reference of an unknown kind leads nowhere', () => {
  const { offerTarget, referenceRoutePath } = new OfferReference({ id: 1, offerTarget: 'QvmGiftData' });
  // Such a kind is turned into 'QvmBlancData', whose route is empty.
  expect([offerTarget, referenceRoutePath]).toEqual(['QvmBlancData', '']);
});

test.each([
  ['tomorrow', 'Wed 15 Jan.'],
  ['<b>tomorrow</b>', '<b>Wed 15 Jan.</b>'],
  ['by <b>tomorrow</b>!', 'by <b>Wed 15 Jan.</b>!'],
  ['<p><b></b></p>', '<p>Wed 15 Jan.<b>Wed 15 Jan.</b>Wed 15 Jan.</p>'],
])('a new date in "%s" gives "%s"', (text, result) => {
  // With tags in the text, only what stands between two tags is replaced, so "by " and "!" stay.
  // Empty gaps are filled as well: the last sample has three of them and gets the date three
  // times.
  expect(ProductAttributesUtil.replaceTextPreserveStyles(text, 'Wed 15 Jan.')).toBe(result);
});
