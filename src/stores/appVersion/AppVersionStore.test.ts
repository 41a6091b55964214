import { afterEach, expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { urlOpener } from '@/platform/urlOpener';
import { callsOf, fakeServices } from '../../../tests/fakeServices';
import { AppVersionStore, type GetTarnwellAppConfig } from './AppVersionStore';

vi.mock('react-native', () => ({ Platform: { OS: 'ios' } }));
vi.mock('@/platform/device', () => ({ device: { buildNumber: '120' } }));

afterEach(() => void vi.restoreAllMocks());

async function check(getConfig?: () => unknown, loadingState: LoadingState = LoadingState.LOADING) {
  const services = fakeServices();
  const store = new AppVersionStore({ services, loadingState });
  if (getConfig) store.setup(getConfig as GetTarnwellAppConfig);
  await store.init();
  return { store, services };
}

test.each([
  [{ requiredVersion: 121, recommendedVersion: 1 }, 'UPDATE_REQUIRED'],
  [{ requiredVersion: '1000' }, 'UPDATE_REQUIRED'],
  [{ requiredVersion: 120, recommendedVersion: 125 }, 'UPDATE_RECOMMENDED'],
  [{ requiredVersion: '99', recommendedVersion: '120' }, 'CURRENT'],
  [{ requiredVersion: null }, 'CURRENT'],
  [{}, 'CURRENT'],
])('build 120 with %j is %s', async (data, state) => {
  const { store } = await check(async () => ({ data }));
  expect(store.appUpdateState).toBe(state);
});

test.each([
  [{ recommendedVersion: 121 }, 'CURRENT'],
  [{ requiredVersion: 121 }, 'UPDATE_REQUIRED'],
])('once the app has opened, build 120 with %j is %s', async (data, state) => {
  const { store } = await check(async () => ({ data }), LoadingState.DONE);
  expect(store.appUpdateState).toBe(state);
});

test('a check that fails is reported and never blocks the app', async () => {
  const withoutData = await check(async () => ({}));
  expect(withoutData.store.appUpdateState).toBe('CURRENT');
  expect(callsOf(withoutData.services.errorTracking, 'logError')).toHaveLength(1);
  await expect(check()).rejects.toThrow('AppVersionStore not setup');
});

test('an iPhone is led to its own store', async () => {
  const open = vi.spyOn(urlOpener, 'open').mockResolvedValue();
  const { store } = await check(async () => ({ data: { requiredVersion: 121 } }));
  await store.goToAppStore();
  expect(open).toHaveBeenCalledExactlyOnceWith('https://apps.apple.com/app/idlocal');
});

test('a store page that cannot be opened matters only when the update is required', async () => {
  vi.spyOn(urlOpener, 'open').mockRejectedValue(new Error('There is no app for it'));
  const recommended = await check(async () => ({ data: { recommendedVersion: 121 } }));
  await recommended.store.goToAppStore();
  expect(callsOf(recommended.services.errorTracking, 'logError')).toHaveLength(0);
  const required = await check(async () => ({ data: { requiredVersion: 121 } }));
  await required.store.goToAppStore();
  expect(callsOf(required.services.errorTracking, 'logError')[0]?.[1]).toMatchObject({ appVersion: '120' });
});
