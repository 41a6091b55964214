/*
 * Checks how the region store picks its first region, what a change of region clears, and how a
 * page follows a change made in another one. `createStore` gives the store recorded stubs for
 * signing out and for the projects, while storage comes from the faked services and can be filled
 * before the store exists. That order matters, because the constructor already reads the storage,
 * the phone's regions and `Env`. Restarting the app is replaced by a mock, so the tests can check
 * that it happens last.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '@/platform/device';
import { otherPages } from '@/platform/otherPages';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { AuthToken } from '@/services/storage/AuthToken';
import { callsOf, fakeServices } from '../../../tests/fakeServices';
import { regionRecords } from './regionRecords';
import { RegionStore } from './RegionStore';

/**
 * `vi.mock` is moved above the imports, so its factory could not reach an ordinary constant.
 * `vi.hoisted` creates the mock early enough.
 */
const reloadApp = vi.hoisted(() => vi.fn<() => Promise<void>>(async () => undefined));
vi.mock('@/platform/appReload', () => ({ reloadApp }));

type Services = ReturnType<typeof fakeServices>;

/**
 * A stored token is enough, since the store asks only whether there is one and does not look at
 * `expiresAt`.
 */
const signIn = ({ storage }: Services) =>
  storage.saveAuthToken(new AuthToken({ accessToken: 'a', refreshToken: 'r', tokenType: 't', expiresAt: 1 }));

function createStore(services = fakeServices()) {
  const signOut = vi.fn<(options: object) => boolean>(() => true);
  const myProjectsStore = {
    keepOpenProject: vi.fn<() => Promise<boolean>>(async () => true),
    stopKeepingOpenProject: vi.fn<() => void>(),
    _localProjectsMeta: [{ projectId: 'one' }, { projectId: 'two' }, { projectId: 'three' }],
    // Shortens the same array that the store reads. Walking that array while removing would skip
    // 'two', so the test for guests fails unless the ids are copied first.
    removeLocalProject(id: string) {
      const list = this._localProjectsMeta;
      list.splice(
        list.findIndex(({ projectId }) => projectId === id),
        1,
      );
    },
  };
  const store = new RegionStore({ services, authStore: { signOut }, myProjectsStore, isBackgroundRun: false });
  return { store, services, signOut, myProjectsStore };
}

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue([]);
  // `reloadApp` is one mock shared by all tests here, so earlier calls would be counted again.
  reloadApp.mockClear();
  // `Env` is a shared object that one test changes. The store looks up its records from it on
  // creation, so it has to be set beforehand.
  Object.assign(Env, { FLAVOR: 'quillmere', DEFAULT_REGION: 'gb' });
});

// 'DE' is lowercased before it is looked up. A token or a project in the cart outweighs the phone,
// and a stored region outweighs it too.
test.each<[string, string | null, (services: Services) => void, string]>([
  ['the region of the phone', 'DE', () => undefined, 'de'],
  ['the default where the brand has no shop', 'US', () => undefined, 'gb'],
  ['the default when the phone names none', null, () => undefined, 'gb'],
  ['Poland for those who were signed in before there were regions', 'DE', signIn, 'pl'],
  ['Poland for those with projects in the cart', 'DE', ({ storage }) => storage.saveAddedToCartProject('one'), 'pl'],
  ['the stored one', 'DE', ({ storage }) => storage.saveActiveRegion('cz'), 'cz'],
])('the first region is %s', (_case, phoneRegion, prepare, region) => {
  // Only the first entry counts: with null in front the result is the default 'gb', not 'it'.
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue([phoneRegion, 'IT']);
  const services = fakeServices();
  prepare(services);
  const { store } = createStore(services);
  expect(store.activeRegion).toBe(region);
  expect(services.storage.getActiveRegion()).toBe(region);
  expect(RegionConfig).toMatchObject(regionRecords.quillmere[store.activeRegion]!);
  // The first load of the configuration is silent. Only a change reports the region to analytics.
  expect(callsOf(services.analytics, 'setRegion')).toEqual([]);
});

test('a stored region in which this brand has no shop counts as none', () => {
  Object.assign(Env, { FLAVOR: 'dalvenport', DEFAULT_REGION: 'pl' });
  const services = fakeServices();
  services.storage.saveActiveRegion('de');
  const { store } = createStore(services);
  // 'de' is a known region but has no record under this brand, so the constructor falls back and a
  // change to it throws.
  expect(store.availableRegions).toEqual(['pl']);
  expect(store.activeRegion).toBe('pl');
  expect(() => store.changeActiveRegion('de')).toThrow(/^Region de is not available$/);
});

test('a guest who changes the region leaves every kept project and pickup point behind; the same region changes nothing', () => {
  const { store, services, signOut, myProjectsStore } = createStore();
  services.storage.saveDeliveryPickupPoint(5, { id: 'YOR1' });
  // Must return before anything is deleted, which the pickup point left in storage proves.
  store.changeActiveRegion(store.activeRegion);
  expect(reloadApp).not.toHaveBeenCalled();
  expect(services.storage.getDeliveryPickupPoint()).toEqual({ 5: { id: 'YOR1' } });

  store.changeActiveRegion('de');
  expect(services.storage.getDeliveryPickupPoint()).toEqual({});
  expect(myProjectsStore._localProjectsMeta).toEqual([]);
  // The open project must no longer be kept by the time the app starts anew, or it could be stored
  // again after its removal.
  expect(myProjectsStore.stopKeepingOpenProject).toHaveBeenCalledBefore(reloadApp);
  expect(signOut).not.toHaveBeenCalled();
  expect(services.storage.getActiveRegion()).toBe('de');
  expect(RegionConfig.language).toBe('de');
  expect(callsOf(services.analytics, 'setRegion')).toHaveLength(1);
  expect(reloadApp).toHaveBeenCalledOnce();
});

test('a signed-in person who changes the region is signed out and keeps the projects', () => {
  const services = fakeServices();
  signIn(services);
  const { store, signOut, myProjectsStore } = createStore(services);
  store.changeActiveRegion('de');
  // The store restarts the app itself once the new region is stored, so signing out must not do so
  // earlier.
  expect(signOut).toHaveBeenCalledWith({ blockAppReload: true });
  expect(myProjectsStore._localProjectsMeta).toHaveLength(3);
  // Keeping the open project has to begin while the person is still signed in.
  expect(myProjectsStore.keepOpenProject).toHaveBeenCalledBefore(signOut);
});

test('a page starts anew when another one has changed the region', () => {
  let followRegion = () => undefined as void;
  // Catches the listener that the constructor registers, so the test can play the message from
  // another page.
  vi.spyOn(otherPages, 'onMessage').mockImplementation((_message, listener) => {
    followRegion = listener;
  });
  const { services, myProjectsStore } = createStore();
  followRegion();
  // The stored region still equals the active one, so the message alone changes nothing.
  expect(reloadApp).not.toHaveBeenCalled();
  services.storage.saveActiveRegion('cz');
  followRegion();
  expect(myProjectsStore.stopKeepingOpenProject).toHaveBeenCalledBefore(reloadApp);
  expect(reloadApp).toHaveBeenCalledOnce();
});
