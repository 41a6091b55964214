// Starts of the app against the local back end, with the real services and clients.
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { t } from '@/i18n/t';
import { device } from '@/platform/device';
import { keyValueStores } from '@/platform/keyValueStore';
import { toast } from '@/platform/toast';
import { createAppServices } from '@/services/AppServices';
import { Env } from '@/services/config/Env';
import { startTestBackend } from '../../backend/testBackend';
import { RootStore } from './RootStore';

/**
 * Vitest moves vi.mock above the imports, so the mock that its factory returns must exist before
 * ordinary constants do.
 */
const reloadApp = vi.hoisted(() => vi.fn<() => Promise<void>>(async () => undefined));
vi.mock('@/platform/appReload', () => ({ reloadApp }));

const { control, origin, stop } = await startTestBackend();
// The origin is known only once the back end runs. Env is changed in place before any test creates
// its services.
Object.assign(Env, { FYX_API_URL: `${origin}/shop`, YOL_API_URL: `${origin}/editor` });
afterAll(stop);

let toasts: string[];

/**
 * Plays one launch of the app: stores and services are new, while the key-value stores and the
 * back end keep their contents. A second call within a test is thus a restart, and toasts holds
 * the messages of the latest launch alone.
 */
async function start() {
  toasts = [];
  const rootStore = new RootStore(createAppServices());
  await rootStore.initApp();
  expect(rootStore.loadingState).toBe('done');
  return rootStore;
}

async function startSignedIn() {
  const { userStore } = await start();
  expect(await userStore.signInAndFetchUser('anna@example.com', 'sunflower')).toBe(true);
}

beforeEach(async () => {
  // Comes before the spies below, which it would otherwise undo.
  vi.restoreAllMocks();
  reloadApp.mockClear();
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue(['GB']);
  vi.spyOn(toast, 'show').mockImplementation(({ text1 }) => void toasts.push(text1));
  // These stores outlive a RootStore, so what one test saved would greet the next one.
  for (const name of ['global-app-storage', 'user-anonymous-storage', 'user-1-storage'])
    keyValueStores.open(name).clearAll();
  await control('reset');
});

test('a guest starts without a word', async () => {
  const { userStore, authStore, regionStore } = await start();
  expect([userStore.user, authStore.isSignedIn, regionStore.activeRegion]).toEqual([null, false, 'gb']);
  expect(toasts).toEqual([]);
});

test('a signed-in person is known at the next start', async () => {
  await startSignedIn();
  const { userStore } = await start();
  expect(userStore.user?.fullName).toBe('Anna Kowalska');
});

test('a start without a network signs nobody out and loses nothing', async () => {
  await startSignedIn();
  (await start()).services.storage.saveUserReadMessageId(1);

  // Status 0 plays the missing network. The start uses these failures up, so fetchUser further
  // down succeeds without another restart.
  await control('next', { path: '/editor', status: 0, times: 4 });
  await control('next', { path: '/shop', status: 0 });
  const { userStore, authStore, services } = await start();
  expect(authStore.isSignedIn).toBe(true);
  expect(userStore.fetchUserLoadingState).toBe('noConnection');
  services.storage.saveUserReadMessageId(2);

  expect(await userStore.fetchUser()).toBe(true);
  // Message 1 was saved while the user was known and message 2 while not. Both must be there once
  // the user is fetched, in whatever order.
  expect(new Set(services.storage.getUserReadMessagesIds())).toEqual(new Set([1, 2]));
  expect(toasts).toEqual([]);
});

test('what somebody makes after a start without a network is theirs alone', async () => {
  await startSignedIn();
  await control('next', { path: '/editor', status: 0, times: 4 });
  await control('next', { path: '/shop', status: 0 });
  const { userStore, authStore, services } = await start();
  expect(userStore.user).toBeNull();
  services.storage.saveUserReadMessageId(2);
  authStore.signOut();

  // A guest must not see message 2, although it was saved while no user was loaded. It comes back
  // with the account that was signed in then.
  expect((await start()).services.storage.getUserReadMessagesIds()).toEqual([]);
  await startSignedIn();
  expect((await start()).services.storage.getUserReadMessagesIds()).toEqual([2]);
});

test('a token near its end is renewed once for all requests, and so is a refused one', async () => {
  await control('settings', { tokenLife: 60 });
  await startSignedIn();
  const { services } = await start();
  const renewals = vi.spyOn(services.api, 'refreshToken');
  const requestTen = () => Promise.all(Array.from({ length: 10 }, () => services.api.getUser()));

  // The stored token keeps its short life, but the renewed one gets the long life. Otherwise it
  // would be near its end at once, and one renewal would not do for ten requests.
  await control('settings', { tokenLife: 60 * 24 * 60 * 60 });
  expect((await requestTen()).every(({ ok }) => ok)).toBe(true);
  expect(renewals).toHaveBeenCalledTimes(1);

  await control('revoke', { email: 'anna@example.com', token: 'access' });
  expect((await requestTen()).every(({ ok }) => ok)).toBe(true);
  // The spy counts on from the first round: 1 for the short life and 1 for the refusal.
  expect(renewals).toHaveBeenCalledTimes(2);
});

test.each([
  [
    'a refused token',
    'expiredSessionError.text',
    () => control('revoke', { email: 'anna@example.com', token: 'refresh' }),
  ],
  [
    'a removed account',
    'accountHasBeenRemovedError.text',
    () => control('remove-account', { email: 'anna@example.com' }),
  ],
] as const)('%s signs out, and the next start says why, once', async (_case, reason, prepare) => {
  await startSignedIn();
  // With the access token refused as well, the start cannot go on with the session it has stored.
  await control('revoke', { email: 'anna@example.com', token: 'access' });
  await prepare();
  const { authStore } = await start();
  expect(authStore.isSignedIn).toBe(false);
  expect(reloadApp).toHaveBeenCalledOnce();

  // reloadApp is a mock and restarts nothing, so this call plays the restart that shows the
  // reason. The one after it proves that the reason is not kept.
  await start();
  expect(toasts).toEqual([t(reason)]);
  await start();
  expect(toasts).toEqual([]);
});
