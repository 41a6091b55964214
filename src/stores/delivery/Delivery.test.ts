/*
 * Checks the texts that a delivery, its provider and its pickup point show, the JSON that goes
 * back to the server, and the opening of a tracking link. Tables of JSON go through the real
 * constructors, and the getters are compared with finished English texts. The toast is replaced by
 * one spy for the whole run, so its calls are cleared before each test; the link opener is
 * replaced in the last test alone.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { installTexts } from '@/i18n/t';
import { toast } from '@/platform/toast';
import { urlOpener } from '@/platform/urlOpener';
import { RegionConfig } from '@/services/config/RegionConfig';
import { Delivery, type DeliveryJson } from './Delivery';
import { DeliveryProvider, type DeliveryProviderJson } from './DeliveryProvider';
import { PickupPoint, type PickupPointJson } from './PickupPoint';
import { samplePoint, sampleProvider } from './sampleDelivery';

// The expected strings below are English, so the language and its texts have to be in place before
// a getter runs.
beforeAll(async () => {
  RegionConfig.language = 'en';
  await installTexts('en', 'quillmere');
});
const show = vi.spyOn(toast, 'show').mockReturnValue(undefined);
// Clearing drops the recorded calls but keeps the mocked return value, so no real toast appears.
beforeEach(() => show.mockClear());

const region = { activeRegion: 'gb' } as const;
const address = {
  firstName: 'Anna',
  lastName: 'Nowak',
  street: 'Lipowa',
  city: 'Kraków',
  postCode: '30-001',
  phone: '600 100 200',
  houseNumber: '8',
  companyName: null,
};
const courier = sampleProvider(1);
const pickup = sampleProvider(3, { isPickupPoint: true });

const days = { deliveryDateRangeFrom: '2025-01-15', deliveryDateRangeTo: '2025-01-17' };

// Each row changes a few fields of the sample provider, whose own deliveryTime is '2 to 3 days'. A
// readable express date beats the range, and 'soon' falls back to it. An unreadable day such as
// 2025-02-45 is dropped, and with no day left the deliveryTime stands alone, without the kind of
// delivery.
test.each<[string, Partial<DeliveryProviderJson>]>([
  ['Wed 15 Jan. - Fri 17 Jan. Home delivery', days],
  ['Wed 15 Jan. - Wed 15 Jan. Home delivery', { ...days, deliveryDateRangeTo: '2025-01-15' }],
  ['Fri 17 Jan. Collect from pickup point', { ...days, deliveryDateRangeFrom: null, isPickupPoint: true }],
  ['Tue 14 Jan. Home delivery', { ...days, expressDeliveryDate: '2025-01-14' }],
  ['Wed 15 Jan. - Fri 17 Jan. Home delivery', { ...days, expressDeliveryDate: 'soon' }],
  ['2 to 3 days', { deliveryDateRangeFrom: '2025-02-45' }],
  ['2 to 3 days', {}],
  ['', { deliveryTime: null }],
])('a way of delivery says when and where: "%s"', (text, values) => {
  expect(new DeliveryProvider(sampleProvider(1, values), region).deliveryDescription).toBe(text);
});

const noLines = { firstLine: null, secondLine: null, thirdLine: null, fourthLine: null };
// The last two columns are summary and purchasedSummary. Without an address the first is null as a
// whole, while the second still has its four lines, all null, even though a pickup provider is
// there.
test.each<[string, DeliveryJson, unknown, unknown]>([
  ['nobody', { provider: pickup, pickupPoint: samplePoint('a') }, null, noLines],
  [
    'a courier',
    { provider: courier, deliveryAddress: address },
    { firstLine: 'Anna Nowak', secondLine: 'Lipowa 8', thirdLine: '30-001 Kraków' },
    { firstLine: 'Anna Nowak', secondLine: 'Lipowa 8', thirdLine: '30-001 Kraków', fourthLine: null },
  ],
  [
    'a courier without a town',
    { provider: courier, deliveryAddress: { ...address, postCode: '', city: '' } },
    { firstLine: 'Anna Nowak', secondLine: 'Lipowa 8', thirdLine: ' ' },
    { firstLine: 'Anna Nowak', secondLine: 'Lipowa 8', thirdLine: null, fourthLine: null },
  ],
  [
    'a pickup point',
    { provider: pickup, deliveryAddress: address, pickupPoint: samplePoint('a') },
    { firstLine: 'Anna Nowak', secondLine: '600 100 200', thirdLine: null },
    {
      firstLine: 'Sprinter',
      secondLine: 'Flower shop (Lipowa 8, 30-001 Kraków)',
      thirdLine: '600 100 200',
      fourthLine: '2 to 3 days',
    },
  ],
])('a parcel for %s, before and after buying', (_title, json, summary, purchasedSummary) => {
  const delivery = new Delivery(json, region);
  expect([delivery.summary, delivery.purchasedSummary]).toEqual([summary, purchasedSummary]);
});

test('the shop gets back what it sent, and nothing of the app’s own', () => {
  const json = {
    provider: pickup,
    deliveryAddress: address,
    pickupPoint: samplePoint('a'),
    alternativePickupPoint: samplePoint('b'),
    trackingUrl: 'https://post.example/1',
  };
  const sent = new Delivery(json, region).toServerJSON();
  // Comparing the texts makes the order of keys count as well, and would show a field such as
  // isSelected if it slipped in.
  expect(JSON.stringify(sent)).toBe(JSON.stringify(json));
  // Parts that are missing go back as explicit nulls; toEqual would not take undefined for them.
  expect(new Delivery({}, region).toServerJSON()).toEqual({
    provider: null,
    deliveryAddress: null,
    pickupPoint: null,
    alternativePickupPoint: null,
    trackingUrl: null,
  });
});

// Null, undefined and an empty string all count as unknown, and the brackets go when nothing is
// left to put in them.
test.each<[string, Partial<PickupPointJson>]>([
  ['Locker (Lipowa 8, 30-001 Kraków)', {}],
  ['Locker (30-001 Kraków)', { street: null }],
  ['Locker (Lipowa 8, Kraków)', { postCode: null }],
  ['Locker (Kraków)', { street: '', postCode: undefined }],
  ['Locker', { street: null, postCode: null, city: '' }],
])('a pickup point is named by what is known of its place: "%s"', (title, values) => {
  expect(new PickupPoint({ ...samplePoint('a'), name: 'Locker', ...values }, false).title).toBe(title);
});

// The null row says that links can be opened, which proves that a missing address alone is enough
// for the message.
test.each([
  ['https://post.example/1', true, true],
  ['odd:link', false, false],
  [null, true, false],
])('a parcel is followed at %s, or the app says that it can not be', async (trackingUrl, canOpen, isOpened) => {
  vi.spyOn(urlOpener, 'canOpen').mockResolvedValue(canOpen);
  const openUrl = vi.spyOn(urlOpener, 'open').mockResolvedValue(undefined as never);
  // The spy may still hold the call of the row before, so it starts each row empty.
  openUrl.mockClear();
  await new Delivery({ trackingUrl }, region).openTrackingUrl();
  expect(openUrl.mock.calls).toEqual(isOpened ? [[trackingUrl]] : []);
  expect(show.mock.calls.map(([{ text1 }]) => text1)).toEqual(isOpened ? [] : ['Cannot open this link']);
});
