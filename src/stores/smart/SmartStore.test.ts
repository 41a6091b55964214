/*
 * Checks how suggestions and proposed projects kept from earlier follow what the shop sells now.
 * `propose` fills a RootStore through a fake api and returns the means to change the offer and to
 * read both lists as hashes. Replacing the offer or the configurations sets off the reactions of
 * the smart store, and MobX runs these when the outermost action ends, so the lists can be read at
 * once. The last test asks the shop about one suggestion instead and also looks at the toasts
 * gathered in `messages`.
 */
import { runInAction } from 'mobx';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { findVariant, type VariantKey } from '@/common/offer/findVariant';
import { Variant, type VariantJson } from '@/common/offer/Variant';
import { installTexts } from '@/i18n/t';
import { device } from '@/platform/device';
import { toast } from '@/platform/toast';
import { answer, fakeServices, noNetwork } from '../../../tests/fakeServices';
import { RootStore } from '../RootStore';
import type { AutoCreationPropositionJson } from './AutoCreationProposition';

/**
 * The default hash tells product and price, so `sell('mug', 12)` shows up as 'mug for 12' in the
 * expected lists. Pass a hash where a variant must stay the same while its price changes.
 */
const sell = (tarnwellProductId: string, value: number, virtualProductHash = `${tarnwellProductId} for ${value}`) =>
  ({
    name: tarnwellProductId,
    descriptionFields: [],
    pricesList: [],
    price: { value, currency: 'GBP' },
    tarnwellProductId,
    virtualProductHash,
  }) as unknown as VariantJson;

const recommend = (...variants: VariantJson[]) =>
  answer({ options: variants.map((variant) => ({ type: 'auto', variant, imageSlots: [], imageSlotsNumber: 0 })) });

const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
beforeAll(async () => {
  await installTexts('en', 'quillmere');
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue([]);
});
// Emptied in place, because the toast host goes on pushing to this same array.
beforeEach(() => messages.splice(0));

/** With suggestions and proposed projects of two products, made when each cost 10. */
async function propose(products = [sell('mug', 10), sell('book', 10)]) {
  const getCrossSellingRecommendations = async (): Promise<unknown> => recommend(...products);
  // Handed back to the test as well, which can then replace the function to change later answers.
  const api = { getCrossSellingRecommendations };
  const stores = new RootStore(Object.assign(fakeServices(), { api }));
  const { crossSelling, autoCreation } = stores.smartStore;
  await crossSelling.generateProposition('calendar', [], 'project');
  for (const variant of products) {
    const project = { id: variant.name, photos: [], variant, product: { name: '' } };
    autoCreation.addAutoCreationProposition(project as unknown as AutoCreationPropositionJson);
  }
  runInAction(() => {
    stores.cartStore.orders = [{ uuid: 'project', virtualProductHash: 'calendar' }] as never;
  });
  // Puts a whole new offer in place, so variants not passed are no longer sold. The lookup is the
  // real `findVariant`, which leaves the choice between the same variant and another one of the
  // product under test.
  const sellOnly = (...variants: VariantJson[]) =>
    runInAction(() => {
      const sold = variants.map((variant) => new Variant(variant));
      const getVariantByTarnwellProductId = (id: string, key?: VariantKey) => findVariant(sold, id, key);
      Object.assign(stores.offerStore, { offer: { getVariantByTarnwellProductId } });
    });
  const list = (variants: readonly Variant[]) => variants.map(({ virtualProductHash }) => virtualProductHash);
  const suggested = () => list(crossSelling.projectPropositions.map(({ creationVariant }) => creationVariant.variant));
  const proposed = () => list(autoCreation.propositions.map(({ variant }) => variant));
  return { api, crossSelling, autoCreation, sellOnly, suggested, proposed };
}

test('suggestions and proposed projects are sold as today, and projects that the shop has given up go', async () => {
  const { autoCreation, sellOnly, suggested, proposed } = await propose();
  sellOnly(sell('mug', 12));
  expect([suggested(), proposed()]).toEqual([
    ['book for 10', 'mug for 12'],
    ['book for 10', 'mug for 12'],
  ]);
  // Without configurations a missing product proves nothing, so the book stayed above. Now neither
  // source knows it and its proposed project goes, while its suggestion is only left unrenewed.
  // The mug stays at 12, not 13, because the offer is asked first.
  runInAction(() => {
    autoCreation.autoCreationConfigs = [{ variant: new Variant(sell('mug', 13)) }] as never;
  });
  expect([suggested(), proposed()]).toEqual([['book for 10', 'mug for 12'], ['mug for 12']]);
});

test('a variant goes on as itself while it is sold, and a suggestion newer than the offer stays', async () => {
  const plain = sell('mug', 12, 'plain');
  const { crossSelling, sellOnly, suggested, proposed } = await propose([sell('mug', 5, 'gift box')]);
  // The kept hash wins over 'plain', although that comes first, and brings the new price: 5
  // becomes 6.
  sellOnly(plain, sell('mug', 6, 'gift box'));
  expect([suggested(), proposed()]).toEqual([['gift box'], ['gift box']]);
  expect(crossSelling.projectPropositions[0]?.price.value).toBe(6);
  sellOnly(plain);
  expect([suggested(), proposed()]).toEqual([['plain'], ['plain']]);

  // The api still recommends the gift box. It arrives after the reaction has run, so nothing swaps
  // it for 'plain'.
  await crossSelling.generateProposition('calendar', [], 'project');
  expect(suggested()).toEqual(['gift box', 'plain']);
});

test('the variant that has replaced a withdrawn one is sold also while older configurations name that', async () => {
  const { autoCreation, sellOnly, proposed } = await propose([sell('mug', 10)]);
  // The configuration matches the kept hash exactly, yet the offer's other mug must win:
  // configurations count only when the offer has no variant of the product.
  runInAction(() => {
    autoCreation.autoCreationConfigs = [{ variant: new Variant(sell('mug', 10)) }] as never;
  });
  sellOnly(sell('mug', 12));
  expect(proposed()).toEqual(['mug for 12']);
});

// After the name come the shop's reply, the result of `checkIsSold`, the suggestions left and the
// toasts shown.
test.each([
  ['is recommended still', recommend(sell('book', 11)), true, ['book for 11', 'mug for 12'], []],
  [
    'is recommended beside another variant',
    recommend(sell('book', 11), sell('book', 10)),
    true,
    ['book for 10', 'mug for 12'],
    [],
  ],
  ['is recommended no more', recommend(), false, ['mug for 12'], ['This product is no longer available']],
  ['nobody can ask about', noNetwork, false, ['book for 10', 'mug for 12'], []],
])('a suggestion that the offer lacks and that %s', async (_case, reply, isSold, left, told) => {
  const { api, crossSelling, sellOnly, suggested } = await propose();
  sellOnly(sell('mug', 12));
  api.getCrossSellingRecommendations = async () => reply;
  // Both are taken before the checks, since a check can remove a suggestion from the list.
  const [book, mug] = crossSelling.projectPropositions;
  const states: string[] = [];
  expect(await crossSelling.checkIsSold(mug!, (state) => states.push(state))).toBe(true);
  // The offer has the mug, so no request is made. This must be checked before the book adds its
  // states to the same array.
  expect(states).toEqual([]);
  expect(await crossSelling.checkIsSold(book!, (state) => states.push(state))).toBe(isSold);
  expect(states).toEqual(['loading', reply === noNetwork ? 'noConnection' : 'done']);
  expect([suggested(), messages]).toEqual([left, told]);
});
