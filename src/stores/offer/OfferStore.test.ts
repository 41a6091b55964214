/*
 * Runs `OfferStore` against faked services and an offer built by the back end's own code, and
 * checks what the store holds after good, empty, refused and failing answers. The tests cover the
 * first load, a refresh with an offer on the screen, the silent renewal when the app returns, and
 * the delivery dates written into a product's rows. Each test opens its own store and has to await
 * `fetchOffer` before it can read the offer or a product from it.
 */
import { reaction } from 'mobx';
import { expect, test, vi } from 'vitest';
import { Utilities } from '@/common/Utilities';
import { browserAppState } from '@/platform/appState/BrowserAppState';
import { toast } from '@/platform/toast';
import { RegionConfig } from '@/services/config/RegionConfig';
import { buildOffer } from '../../../backend/shop/offer/buildOffer';
import { regionOf } from '../../../backend/shop/regions';
import { answer, callsOf, fakeServices, noNetwork, refusal } from '../../../tests/fakeServices';
import { OfferStore } from './OfferStore';

// Vitest hoists this call above the imports, so the modules under test get the fake toast as well.
vi.mock('@/platform/toast', () => ({ toast: { show: vi.fn<() => void>() } }));

const data = buildOffer(regionOf('gb'), 'http://shop');
const dates = {
  isExpressAvailable: true,
  expressDeliveryDate: '2025-01-15T12:00:00',
  standardDeliveryDateFrom: '2025-01-20T12:00:00',
  standardDeliveryDateTo: '2025-01-22T12:00:00',
};

/**
 * `api` is spread after the default `getOffer`, so a test can replace it, while tests that pass
 * only other calls still get a whole offer.
 */
function openStore(api: object) {
  RegionConfig.language = 'en';
  const services = fakeServices({ getOffer: async () => answer(data), ...api });
  return new OfferStore({ services, regionStore: { activeRegion: 'gb' }, lifetime: new AbortController().signal });
}

test('nothing is in the offer before it has arrived', async () => {
  // `offer` is still null at this point, so the lookup falls through to false instead of throwing.
  const store = openStore({});
  const reference = { id: 1, offerTarget: 'QvmCategoryData' } as const;
  expect(store.isOfferReferenceValid(reference)).toBe(false);
  await store.fetchOffer();
  expect(store.isOfferReferenceValid(reference)).toBe(true);
  expect(store.isOfferReferenceValid({ id: 412, offerTarget: 'QvmVariantData' })).toBe(true);
  // Ids count only within their kind: 412 is a variant here, and no product has that id.
  expect(store.isOfferReferenceValid({ id: 412, offerTarget: 'QvmProductData' })).toBe(false);
});

test.each([
  ['an offer', answer(data), ['done']],
  ['no data', answer(null), ['done']],
  ['an offer without anything to sell', answer({ ...data, categories: [] }), ['error']],
  ['no connection', noNetwork, ['noConnection']],
  ['a broken server', refusal(500), ['error']],
  ['a refusal', refusal(400), ['done']],
])('a refresh that brings %s keeps an offer on the screen without progress', async (_, second, states) => {
  // The once-value is used up by the first call, whatever the order of the chain, so the first
  // load succeeds and the refresh gets `second`.
  const getOffer = vi.fn<() => Promise<unknown>>().mockResolvedValue(second).mockResolvedValueOnce(answer(data));
  const store = openStore({ getOffer });
  await store.fetchOffer();

  const seen: string[] = [];
  // A reaction does not run for the current value, so `seen` collects only the changes that the
  // refresh makes.
  reaction(
    () => store.loadingState,
    (state) => seen.push(state),
  );
  await store.fetchOffer();
  expect([...seen, store.loadingState].slice(-1)).toEqual(states);
  // The store ignores "loading" while an offer is held and the state is "done".
  expect(seen).not.toContain('loading');
  // The old offer survives each case. With empty categories the `Offer` constructor throws before
  // the store's field is assigned.
  expect(store.offer?.categories).toHaveLength(8);
});

test.each([
  ['no data', answer(null), 'error'],
  ['a refusal', refusal(400), 'error'],
  ['no connection', noNetwork, 'noConnection'],
])('a first answer with %s is no success, and the next one may be', async (_, first, state) => {
  // Here the first call fails and later ones bring the offer, the reverse of the refresh test.
  const getOffer = vi.fn<() => Promise<unknown>>().mockResolvedValue(answer(data)).mockResolvedValueOnce(first);
  const store = openStore({ getOffer });
  await store.fetchOffer();
  // A refusal with 400 ends a refresh in "done", but without an offer the store turns "done" into
  // "error".
  expect(store.loadingState).toBe(state);
  // Not awaited yet, so that the state can be read while the request is under way.
  const next = store.fetchOffer();
  expect(store.loadingState).toBe('loading');
  await next;
  expect(store.loadingState).toBe('done');
});

test('a request that throws ends the progress too', async () => {
  const store = openStore({ getOffer: () => Promise.reject(new Error('not set up')) });
  // `fetchOffer` itself must not reject: the failure shows only in the state.
  await store.fetchOffer();
  expect(store.loadingState).toBe('error');
});

test('an offer of over an hour is fetched anew when the app comes to the front, and a failure goes unseen', async () => {
  const getOffer = vi.fn<() => Promise<unknown>>().mockResolvedValue(answer(data));
  const store = openStore({ getOffer });
  // Only `Date` is faked, so the real timer behind the sleep below still fires. It has to happen
  // before the fetch, because the store notes the arrival time with `Date.now()`.
  vi.useFakeTimers({ toFake: ['Date'] });
  await store.fetchOffer();
  const first = store.offer;
  const messageCount = callsOf(toast, 'show').length;
  const seen: string[] = [];
  reaction(
    () => store.loadingState,
    (state) => seen.push(state),
  );
  const comeBackAfter = async (minutes: number) => {
    await browserAppState.openSettings();
    vi.setSystemTime(Date.now() + minutes * 60_000);
    browserAppState.returnToApp();
    // The listener starts the renewal without anyone awaiting it; this pause lets it finish before
    // the offer is compared.
    await Utilities.sleep(1);
    return store.offer;
  };
  // 59 minutes are under the limit of 60, so nothing is sent.
  expect(await comeBackAfter(59)).toBe(first);
  expect(getOffer).toHaveBeenCalledTimes(1);
  // The offer's age goes 61, 63, 65, 67 minutes. A failure leaves the arrival time as it was, so
  // each return sends another request.
  for (const failure of [noNetwork, refusal(400), refusal(500), answer(null)]) {
    getOffer.mockResolvedValueOnce(failure);
    expect(await comeBackAfter(2)).toBe(first);
  }
  // No time passes, but the offer is still 67 minutes old, and now the default answer replaces it.
  expect(await comeBackAfter(0)).not.toBe(first);
  // One first load, four failures and one success.
  expect(getOffer).toHaveBeenCalledTimes(6);
  // Toasts are compared with the count taken before, because the mock is shared by the tests of
  // this file.
  expect([seen, callsOf(toast, 'show').length]).toEqual([[], messageCount]);
  vi.useRealTimers();
});

const express = '<b>Wed 15 Jan.</b>';
const standard = '<b>Mon 20 Jan. - Wed 22 Jan.</b>';
const oldExpress = '<b>in 2 working days</b>';
const oldStandard = '<b>in 5 to 7 working days</b>';

// The answers are functions, so the rejected promise is created only when the store calls the API.
// An express row goes when express is not available or no dates arrive, but keeps its old text
// when only its date is missing or unreadable. The standard row needs both ends of its range,
// otherwise it keeps its text.
test.each<[string, () => Promise<unknown>, string[]]>([
  ['all dates', async () => answer(dates), [express, standard]],
  ['no express delivery', async () => answer({ ...dates, isExpressAvailable: false }), [standard]],
  ['no express date', async () => answer({ ...dates, expressDeliveryDate: null }), [oldExpress, standard]],
  ['half a range', async () => answer({ ...dates, standardDeliveryDateTo: null }), [express, oldStandard]],
  ['an unreadable date', async () => answer({ ...dates, expressDeliveryDate: 'soon' }), [oldExpress, standard]],
  ['no data', async () => answer(null), [oldStandard]],
  ['a broken server', async () => refusal(500), [oldStandard]],
  ['an exception', () => Promise.reject(new Error('not set up')), [oldStandard]],
])('delivery rows after an answer with %s', async (_, getDeliveryProductDate, subs) => {
  const store = openStore({ getDeliveryProductDate });
  await store.fetchOffer();
  const product = store.offer!.getProductById(11)!;

  const request = store.fetchCurrentProductAttributes(product);
  // The state changes before the request's first pause, so it can be checked without waiting.
  expect(store.productAttributesLoadingState).toBe('loading');
  await request;
  expect(store.productAttributesLoadingState).toBe('done');
  expect(product.productAttributes[0]!.rows.map(({ sub }) => sub)).toEqual(subs);
  // The rows of the second attribute are neither removed nor added to, as they are not delivery
  // rows.
  expect(product.productAttributes[1]!.rows).toHaveLength(2);
});

test('the next dates take the place of the last ones', async () => {
  const later = { ...dates, expressDeliveryDate: '2025-02-03T12:00:00' };
  const getDeliveryProductDate = vi.fn<() => Promise<unknown>>().mockResolvedValue(answer(later));
  getDeliveryProductDate.mockResolvedValueOnce(answer(dates));
  const store = openStore({ getDeliveryProductDate });
  await store.fetchOffer();
  const product = store.offer!.getProductById(11)!;
  await store.fetchCurrentProductAttributes(product);
  await store.fetchCurrentProductAttributes(product);
  // The second run works on text that the first one already wrote, so the date must be replaced
  // inside the bold tag and not appended.
  expect(product.productAttributes[0]!.rows[0]!.sub).toBe('<b>Mon 3 Feb.</b>');
  // The dates are asked for with the hash of the first variant, on both runs.
  expect(callsOf(store.rootStore.services.api, 'getDeliveryProductDate')).toEqual([
    [product.variants[0]!.virtualProductHash],
    [product.variants[0]!.virtualProductHash],
  ]);
});
