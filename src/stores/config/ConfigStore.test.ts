/*
 * Checks how ConfigStore starts: what it reports, when it subscribes to push messages, how a click
 * on one leads to a screen, and which profiles allow sandbox payments. Each test builds its store
 * with createStore on fake services and reads the recorded calls through callsOf, while spies
 * replace single platform functions.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { attribution } from '@/platform/attribution';
import { device } from '@/platform/device';
import { type PushClick, pushMessages } from '@/platform/pushMessages';
import { remotePush } from '@/platform/remotePush';
import { router } from '@/platform/router';
import { googleSignIn } from '@/platform/socialSignIn';
import { Env } from '@/services/config/Env';
import { callsOf, fakeServices } from '../../../tests/fakeServices';
import { ConfigStore } from './ConfigStore';

// Vitest hoists this above the imports, so the store gets the fake router and the paths it opens
// can be read from the mock.
vi.mock('@/platform/router', () => ({ router: { navigate: vi.fn<(path: string) => void>() } }));

/**
 * The defaults are made anew for each call, so no recorded calls carry over between stores. The
 * default lifetime never ends, as nobody keeps its controller.
 */
function createStore(services = fakeServices(), lifetime = new AbortController().signal) {
  const photoStore = { initAfterNavigation: async () => undefined };
  return { services, store: new ConfigStore({ services, photoStore, lifetime }) };
}

// Without this the rejecting attribution spy would still be in place for the tests after it.
beforeEach(() => void vi.restoreAllMocks());

test('the first open is told once; later starts are quiet', async () => {
  const { store, services } = createStore();
  await store.init();
  expect(store.appsFlyerId).toBeTruthy();
  expect(callsOf(services.analytics, 'firstAppOpen')).toHaveLength(1);
  // The same store starts again, and the count below has to stay at 1.
  await store.init();
  expect(callsOf(services.analytics, 'firstAppOpen')).toHaveLength(1);
  expect(callsOf(services.errorTracking, 'logError')).toEqual([]);
});

test('the first step that throws is reported once and ends the rest, not the start', async () => {
  vi.spyOn(attribution, 'init').mockRejectedValue(new Error('?'));
  const { store, services } = createStore();
  await store.init();
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(1);
  expect(callsOf(services.analytics, 'firstAppOpen')).toHaveLength(0);
  // The id stays null because the failed step comes before it is set, yet init itself resolves.
  expect(store.appsFlyerId).toBeNull();
});

test.each([
  ['an emulator', false, () => Promise.resolve(true), 0],
  ['a phone without Google services', true, () => Promise.resolve(false), 0],
  ['a phone that cannot tell', true, () => Promise.reject(new Error('?')), 0],
  ['a phone', true, () => Promise.resolve(true), 1],
] as const)('%s subscribes to the push topic or not', async (_case, isRealDevice, hasPlayServices, subscriptions) => {
  // A plain assignment, which restoreAllMocks does not undo, so each case sets the flag for
  // itself.
  Object.assign(device, { isRealDevice });
  vi.spyOn(googleSignIn, 'hasPlayServices').mockImplementation(hasPlayServices);
  // As without a network: the start must not wait for it.
  const subscribe = vi.spyOn(remotePush, 'subscribeToTopic').mockReturnValue(new Promise(() => undefined));
  // The subscription never settles, so an init that waited for it would run into the test's
  // timeout.
  await createStore().store.init();
  // Lets pending promise callbacks run first; otherwise an expected count of 0 could pass merely
  // by looking too early.
  await new Promise((resolve) => setTimeout(resolve));
  expect(subscribe).toHaveBeenCalledTimes(subscriptions);
});

test('a push message opens its path, until the store is given up', async () => {
  // Holds the listeners registered at the moment: the fake adds each one and its unsubscribe
  // function takes it out, so the size shows what is still attached.
  const listeners = new Set<(click: PushClick) => void>();
  vi.spyOn(pushMessages, 'requestPermission').mockResolvedValue(true);
  vi.spyOn(pushMessages, 'onPushClick').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
  const life = new AbortController();
  const { store, services } = createStore(fakeServices(), life.signal);
  await store.initAfterNavigation();
  // The navigator is built anew when the app was opened on a screen beside it.
  await store.initAfterNavigation();
  await vi.waitFor(() => expect(store.oneSignalSubscriptionId).toBeTruthy());

  // Two calls of initAfterNavigation must leave one listener, or a single click would be handled
  // twice.
  expect(listeners.size).toBe(1);
  for (const listener of listeners) {
    // A click without data must open nothing, so navigate is called once for the two clicks, while
    // two events are logged.
    listener({});
    listener({ additionalData: { path: '/cart' } });
  }
  await vi.waitFor(() => expect(callsOf(router, 'navigate')).toEqual([['/cart', { withAnchor: true }]]));
  expect(callsOf(services.analytics, 'logEvent')).toHaveLength(2);
  life.abort();
  // Checked with no wait after abort, so the listener has to be removed at once.
  expect(listeners.size).toBe(0);
});

test('only other profiles than "prod" start with sandbox payments', () => {
  // The profile is set before the store is built, and a new store is made for each value.
  Object.assign(Env, { PROFILE: 'prod' });
  expect(createStore().store.isSandboxPaymentAllowed).toBe(false);
  Object.assign(Env, { PROFILE: 'dev' });
  expect(createStore().store.isSandboxPaymentAllowed).toBe(true);
});
