import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { DeepLinkResult } from '@/platform/attribution/types';
import { openAddress } from '@/platform/openAddress';

const vendor = vi.hoisted(() => ({
  tell: undefined as ((result: DeepLinkResult) => void) | undefined,
  init: vi.fn(() => Promise.reject(new Error('no network'))),
}));
vi.mock('@/platform/attribution', () => ({
  attribution: { init: vendor.init, onDeepLink: (listener: typeof vendor.tell) => (vendor.tell = listener) },
}));

const mayOpenAddress = vi.hoisted(() => vi.fn<(address: string) => Promise<boolean>>(async () => true));
vi.mock('@/platform/openAddress', () => ({ openAddress: vi.fn<(address: string) => void>(), mayOpenAddress }));

// The app starts anew for each test: the module remembers the vendor, the last link and an advert that may yet come.
let openAdvert: typeof import('./redirectSystemPath').openAdvert;
let redirectSystemPath: typeof import('./redirectSystemPath').redirectSystemPath;
beforeEach(async () => {
  vi.resetModules();
  vi.clearAllMocks();
  ({ openAdvert, redirectSystemPath } = await import('./redirectSystemPath'));
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

const follow = async (path: string, result?: DeepLinkResult) => {
  const answer = redirectSystemPath({ path, initial: false });
  if (result) vendor.tell?.(result);
  await vi.advanceTimersByTimeAsync(result ? 0 : 2000);
  return answer;
};

test('a start from the home screen waits for nobody, and starts the vendor all the same', async () => {
  expect(await redirectSystemPath({ path: 'quillmere:///', initial: true })).toBe('/');
  expect(vendor.init).toHaveBeenCalledOnce();
});

test.each([
  ['quillmere:///auto-creation', '/auto-creation'],
  ['com.example.quillmere:///cart', '/cart'],
  ['quillmere:///auto-creation?deep_link_value=/messages', '/messages'],
  ['https://links.example/cart', '/'],
  ['https://links.example/x?deep_link_value=%2Fcart', '/cart'],
  ['not an address', '/'],
])('without the vendor, %s opens %s', async (link, expected) => {
  expect(await follow(link)).toBe(expected);
});

test('what the vendor tells in time counts before the address', async () => {
  const link = 'quillmere:///about';
  expect(await follow(link, { data: { deep_link_value: '/auto-creation', path: '/cart' } })).toBe('/auto-creation');
  expect(await follow(link, { data: { path: '/cart' } })).toBe('/cart');
  expect(await follow(link, {})).toBe('/');
});

test('a link that would bury what is open leads nowhere when its customer stays', async () => {
  mayOpenAddress.mockResolvedValueOnce(false);
  expect(await follow('quillmere:///cart')).toBeNull();
  expect(mayOpenAddress).toHaveBeenLastCalledWith('/cart');
});

test('the way back from a payment leaves the person on the current screen, or starts at home', async () => {
  const path = 'quillmere:///payment/success';
  expect(await redirectSystemPath({ path, initial: false })).toBeNull();
  expect(await redirectSystemPath({ path, initial: true })).toBe('/');

  const answer = follow('quillmere:///about', { data: { path: '/payment/success' } });
  await vi.advanceTimersByTimeAsync(2000);
  expect(await answer).toBe('/about');
});

test('after a start from the home screen the page of an advert opens on the first screen, unless a link came later', async () => {
  const start = () => redirectSystemPath({ path: 'quillmere:///', initial: true });
  const opened = vi.mocked(openAddress).mock.calls;
  await openAdvert();

  await start();
  const advert = openAdvert();
  await vi.advanceTimersByTimeAsync(1900);
  vendor.tell?.({ data: { deep_link_value: '/auto-creation' } });
  await advert;
  expect(opened).toEqual([['/auto-creation']]);
  // The app's screens may be built anew.
  await openAdvert();

  await start();
  vendor.tell?.({ data: { deep_link_value: 'https://elsewhere.example/' } });
  await openAdvert();

  await start();
  vendor.tell?.({ data: { path: '/cart' } });
  await follow('quillmere:///about');
  await openAdvert();

  await start();
  const late = openAdvert();
  expect(await follow('quillmere:///about', { data: { path: '/messages' } })).toBe('/messages');
  await vi.advanceTimersByTimeAsync(2000);
  await late;
  expect(opened).toHaveLength(1);
});
