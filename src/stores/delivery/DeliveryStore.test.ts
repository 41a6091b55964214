/*
 * Runs the real DeliveryStore and its pickup point details against fake services and a small fake
 * cart. The helper open builds the store, fetches the providers and hands back what a test needs
 * to choose a provider and steer the answers. Searches for points stay pending until a test
 * answers them by their place in the list, which lets answers come late or out of order. The cart
 * takes over whatever delivery is sent successfully, so later steps see it. Toast messages gather
 * in one array that all tests share.
 */
import { when } from 'mobx';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { installTexts } from '@/i18n/t';
import { toast } from '@/platform/toast';
import type { ApiResponse } from '@/services/api/ApiResponse';
import { answer, callsOf, fakeServices, noNetwork, refusal } from '../../../tests/fakeServices';
import type { DeliveryJson } from './Delivery';
import { DeliveryStore } from './DeliveryStore';
import { PickupPoint } from './PickupPoint';
import { samplePoint, sampleProvider } from './sampleDelivery';

beforeAll(() => installTexts('en', 'quillmere'));
const messages: string[] = [];
toast.attachHost({ show: ({ text1 }) => messages.push(text1) });
// Emptied in place, because the toast host keeps hold of this very array.
beforeEach(() => void (messages.length = 0));
// Only the express test fakes the clock, but the reset runs after each test, so a failure there
// does not leak its date.
afterEach(() => vi.useRealTimers());

const courier = sampleProvider(1);
const lockers = sampleProvider(88, { isPickupPoint: true });
const kiosks = sampleProvider(3, { isPickupPoint: true, isAlternativePointRequired: true });
const express = sampleProvider(2, { isExpressDelivery: true });

/** The store with the given ways of delivery fetched. Searches wait for their answers. */
async function open(providers = [courier, lockers, kiosks], api: object = {}) {
  // In the order of asking, for both kinds of search together: the first search made is
  // searches[0].
  const searches: { query: string; answer: (response: ApiResponse) => void }[] = [];
  const search = (query: string) => new Promise<ApiResponse>((resolve) => searches.push({ query, answer: resolve }));
  // The updateDelivery fake answers with the data it was sent, so the cart ends up with the
  // provider that was chosen. Anything in api comes last and replaces these fakes.
  const services = fakeServices({
    getDeliveryProviders: async () => answer(providers),
    getPickupPoints: (_service: number, { query }: { query: string }) => search(query),
    getAlternativePickupPoints: (_service: number, _point: string, { query }: { query: string }) => search(query),
    updateDelivery: vi.fn<(body: { data: DeliveryJson }) => unknown>(async (body) => answer(body.data)),
    ...api,
  });
  // Stands in for the cart: it passes a recognisable state to the request and keeps the answer
  // only when that is ok, so a refusal leaves the old delivery in place.
  const cartStore = {
    id: 70,
    delivery: null as DeliveryJson | null,
    async requestCart(send: (_state: readonly unknown[]) => PromiseLike<ApiResponse<unknown>>) {
      const response = await send(['selection']);
      if (response.ok) this.delivery = response.data as DeliveryJson;
      return response;
    },
  };
  const store = new DeliveryStore({ services, cartStore: cartStore as never, regionStore: { activeRegion: 'pl' } });
  // Done before the store is handed over, so a test starts with the first provider selected, if
  // there is one.
  await store.fetchDeliveryProviders();
  // The id must be among the fetched providers, else selectProvider gets undefined and throws.
  const choose = (id: number) => store.selectProvider(store.providers.find((provider) => provider.id === id)!);
  return { store, details: store.pickupPointDetails, services, cartStore, searches, choose };
}

/** Lets every answer that is there arrive. */
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));
const idsOf = (points: readonly PickupPoint[]) => points.map(({ id }) => id);
const anna = { firstName: 'Anna', lastName: 'Nowak', phone: '600 100 200' };

test('the way that the cart has is selected, else the first', async () => {
  const { store, cartStore } = await open();
  expect(store.selectedProvider?.id).toBe(1);
  // Only the id has to match: the cart's provider is plain JSON, and the store looks up its own
  // model by it.
  cartStore.delivery = { provider: kiosks };
  await store.fetchDeliveryProviders();
  // Filtering instead of reading selectedProvider shows that the earlier choice was taken back,
  // since that getter would stop at the first match.
  expect(store.providers.filter(({ isSelected }) => isSelected).map(({ id }) => id)).toEqual([3]);

  const { store: empty } = await open([]);
  expect([empty.selectedProvider, empty.getDeliveryProvidersLoadingState]).toEqual([undefined, 'done']);
});

test('a way with a price that can not be read costs only itself', async () => {
  // The odd provider comes first, so its failure would also cost the courier if it ended the
  // reading of the list.
  const odd = sampleProvider(9, { price: { value: 1, currency: 'XYZ' } });
  const { store } = await open([odd, courier]);
  expect(store.providers.map(({ id }) => id)).toEqual([courier.id]);
});

test('ways that could not be fetched again stay, with the choice; without any, a refusal is an error', async () => {
  // Taken one by one: open uses the refusal, and the two later fetches get the list and then no
  // network.
  const responses: ApiResponse[] = [refusal(403), answer([courier, kiosks]), noNetwork];
  const { store, choose } = await open([], { getDeliveryProviders: async () => responses.shift() });
  expect(store.getDeliveryProvidersLoadingState).toBe('error');
  await store.fetchDeliveryProviders();
  choose(3);
  await store.fetchDeliveryProviders();
  // The failed fetch changes the state but neither the list nor the selection.
  expect([store.getDeliveryProvidersLoadingState, store.selectedProvider?.id]).toEqual(['noConnection', 3]);
});

test('a late answer does not take back the way that was chosen since', async () => {
  let answerLate = (_answer: ApiResponse): void => undefined;
  const late = new Promise<ApiResponse>((resolve) => (answerLate = resolve));
  // The empty list goes to open, the pending answer to the first fetch below and the full list to
  // the second.
  const responses = [answer([]), late, answer([courier, kiosks])];
  const { store, choose } = await open([], { getDeliveryProviders: async () => responses.shift() });
  const first = store.fetchDeliveryProviders();
  await store.fetchDeliveryProviders();
  choose(3);
  // If this answer counted, it would rebuild the list and select the courier, as the cart has no
  // delivery yet.
  answerLate(answer([courier, kiosks]));
  await first;
  expect([store.selectedProvider?.id, store.getDeliveryProvidersLoadingState]).toEqual([3, 'done']);
});

test('each network remembers its own point, except the parcel lockers', async () => {
  const { details, choose } = await open([courier, lockers, kiosks, sampleProvider(4, { isPickupPoint: true })]);
  // The point is saved under the network selected at that moment, so each choice has to come
  // before its point.
  for (const id of [3, 4, 88]) {
    choose(id);
    details.setChosenPoint(new PickupPoint(samplePoint(`of-${id}`), false));
    details.savePickupPointToStorage();
  }
  // Choosing a network clears the details first, so whatever is found here was read back from
  // storage. The points were made as not chosen and come back chosen, while the lockers with id 88
  // bring back nothing.
  const remembered = [3, 4, 88].map((id) => {
    choose(id);
    return [details.chosenPoint?.id, details.chosenPoint?.isChosen, details.chosenCity?.title];
  });
  expect(remembered).toEqual([
    ['of-3', true, 'Kraków'],
    ['of-4', true, 'Kraków'],
    [undefined, undefined, undefined],
  ]);
});

test('another choice forgets who collects the parcel; empty texts count as provided', async () => {
  const { details, choose } = await open();
  choose(3);
  expect(details.isPersonalDataProvided).toBe(false);
  // One call is enough to count as provided, although the last name is null and the phone is
  // missing; the phone then reads as an empty string.
  details.assignPersonalData({ firstName: 'Anna', lastName: null });
  expect([details.isPersonalDataProvided, details.phoneNumber]).toEqual([true, '']);
  choose(88);
  expect(details.isPersonalDataProvided).toBe(false);
});

test('only the newest search for a text counts, in whatever order the answers come', async () => {
  // Each row is an order of arrival, by index into the searches: 0 and 1 both ask for 'kra', and 2
  // asks for 'poz'.
  for (const order of [
    [0, 1, 2],
    [1, 0, 2],
    [2, 1, 0],
    [0, 2, 1],
  ]) {
    const { details, choose, searches } = await open();
    choose(3);
    // Not awaited, because none of them can end before its answer is given below.
    for (const query of ['kra', 'kra', 'poz']) void details.fetchPickupPoints(query);
    const shown = [];
    for (const index of order) {
      searches[index]!.answer(answer([samplePoint(`answer-${index}`)]));
      // Lets the store work through one answer before the next comes, so that the list is seen
      // after every step.
      await settle();
      shown.push(idsOf(details.pickupPoints)[0]);
    }
    // Search 0 was replaced by 1 for the same text, so it never shows. The rest show as they
    // arrive: the order 0, 2, 1 gives nothing, then answer-2, then answer-1.
    const wanted = order.map((_index, step) => order.slice(0, step + 1).findLast((index) => index > 0));
    expect(shown).toEqual(wanted.map((index) => index && `answer-${index}`));
    expect(details.fetchPointsLoadingState).toBe('done');
  }
});

test('another network shows no points of the last one, not even late ones', async () => {
  const { details, choose, searches } = await open();
  choose(3);
  details.setChosenPoint(new PickupPoint(samplePoint('old'), false));
  void details.fetchPickupPoints('kra');
  void details.fetchAlternativePickupPoints('kra');
  choose(88);
  // Checked before any answer comes: the change of network itself empties the list and ends the
  // loading.
  expect([details.pickupPoints, details.fetchPointsLoadingState]).toEqual([[], 'done']);
  // Answers both open searches, the one for points and the one for alternatives.
  for (const search of searches) search.answer(answer([samplePoint('late')]));
  await settle();
  expect([...details.pickupPoints, ...details.alternativePickupPoints]).toEqual([]);
});

test('a search that its screen has outlived asks nobody without a network of points', async () => {
  const { details, choose, searches } = await open();
  // A network is chosen first and then given up for the courier, so there is one that could
  // wrongly be asked.
  choose(3);
  choose(1);
  await details.fetchPickupPoints('kra');
  await details.fetchAlternativePickupPoints('kra');
  expect(searches).toEqual([]);
});

test('a failed search empties the list and says why, but not that there is no such point', async () => {
  const { details, choose, searches } = await open();
  choose(3);
  details.setChosenPoint(new PickupPoint(samplePoint('a'), false));
  void details.fetchPickupPoints('atlantis');
  searches[0]!.answer(answer([]));
  await settle();
  // An empty list that was answered properly is what counts as nothing found.
  expect(details.isNothingFound).toBe(true);
  void details.fetchPickupPoints('kra');
  // The list is empty again, but because of a refusal. Its text goes to the toast, and the state
  // is 'done' and not 'error'.
  searches[1]!.answer(refusal(400, { error: 'Type more letters.' }));
  await settle();
  expect(details.isNothingFound).toBe(false);
  expect([details.pickupPoints, details.fetchPointsLoadingState, messages]).toEqual([
    [],
    'done',
    ['Type more letters.'],
  ]);
});

test('one point can not be the point and its alternative', async () => {
  const { details, choose, searches } = await open();
  choose(3);
  details.setChosenPoint(new PickupPoint(samplePoint('a'), false));
  void details.fetchAlternativePickupPoints('');
  searches[0]!.answer(answer([samplePoint('b'), samplePoint('c')]));
  await settle();
  details.setChosenAlternativePoint(details.alternativePickupPoints[0]!);
  // The choice narrows the list of alternatives from b and c to b alone.
  expect([idsOf(details.alternativePickupPoints), details.chosenAlternativePoint?.id]).toEqual([['b'], 'b']);
  // A main point that differs from the alternative leaves it alone.
  details.setChosenPoint(new PickupPoint(samplePoint('d'), false));
  expect(details.chosenAlternativePoint?.id).toBe('b');
  // The main point wins: taking b for it drops b as the alternative and empties the list.
  details.setChosenPoint(new PickupPoint(samplePoint('b'), false));
  expect([details.chosenAlternativePoint, details.alternativePickupPoints]).toEqual([null, []]);
});

test('a courier gets an address and no points of a network chosen before', async () => {
  const { store, details, choose, services } = await open();
  choose(3);
  details.setChosenPoint(new PickupPoint(samplePoint('a'), false));
  details.setChosenAlternativePoint(new PickupPoint(samplePoint('b'), false));
  expect(await store.updateDelivery(anna)).toBe(true);
  choose(1);
  // The cart still holds the kiosks and their points here, so the second request has to replace
  // them.
  expect(await store.updateDelivery(anna)).toBe(true);
  const sent = callsOf(services.api, 'updateDelivery').map(([body]) => body as { data: DeliveryJson });
  // The courier's points read as undefined because the id is taken from null.
  expect(sent.map(({ data }) => [data.provider?.id, data.pickupPoint?.id, data.alternativePickupPoint?.id])).toEqual([
    [3, 'a', 'b'],
    [1, undefined, undefined],
  ]);
  // The points are sent as explicit nulls, and the state that the cart handed in travels with the
  // data.
  expect(sent[1]).toMatchObject({ data: { pickupPoint: null, deliveryAddress: anna }, _state: ['selection'] });
});

test.each([
  ['the promised day', '2026-12-28 00:00:00', ['2026-12-28']],
  ['today without one', null, ['2026-12-24']],
  ['no day for one that is no date', 'soon', []],
])('an express delivery is asked for %s', async (_title, expressDeliveryDate, days) => {
  // Months count from 0, so this is 24 December, half an hour after local midnight, when the date
  // in UTC can still be the 23rd. Only Date is faked, so timers and promises run as usual.
  vi.useFakeTimers({ now: new Date(2026, 11, 24, 0, 30), toFake: ['Date'] });
  const { store, services } = await open([{ ...express, expressDeliveryDate }], {
    updateExpressDelivery: vi.fn<() => unknown>(async () => refusal(500)),
  });
  // The refusal of the express day does not matter here: the result is that of the request to the
  // cart.
  expect(await store.updateDelivery(anna)).toBe(true);
  // The time of day is cut off, 70 is the id of the fake cart, and with no days expected there
  // must be no call at all.
  expect(callsOf(services.api, 'updateExpressDelivery')).toEqual(days.map((date) => [70, { date }]));
});

test.each([
  [noNetwork, 'noConnection', []],
  [refusal(500), 'error', []],
  [refusal(422, { error: 'We don’t deliver there.' }), 'done', ['We don’t deliver there.']],
])('a delivery that could not be saved ends in a state, and no express day is sent', async (response, state, told) => {
  const { store, services, cartStore } = await open([express], { updateDelivery: async () => response });
  // The cart already has an express provider, so it is the failed response alone that keeps the
  // day from being sent.
  cartStore.delivery = { provider: express };
  // Not awaited yet, so that the loading state can be seen before the save ends.
  const saved = store.updateDelivery(anna);
  await when(() => store.updateDeliverLoadingState === 'loading');
  // The elements are evaluated from left to right, so the state and the messages are read after
  // the save has ended.
  expect([await saved, store.updateDeliverLoadingState, messages]).toEqual([false, state, told]);
  expect(callsOf(services.api, 'updateExpressDelivery')).toEqual([]);
});
