import { beforeEach, expect, test, vi } from 'vitest';
import { device } from '@/platform/device';
import { toast } from '@/platform/toast';
import { HttpUtil } from '@/services/api/HttpUtil';
import { AuthToken } from '@/services/storage/AuthToken';
import { answer, callsOf, fakeServices, noNetwork } from '../../tests/fakeServices';
import { RootStore } from './RootStore';

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue([]);
});

const steps = ['configStore', 'appVersionStore', 'authStore', 'userStore', 'myProjectsStore', 'smartStore'] as const;

test('the start runs its steps one after the other, and one that throws stops neither it nor the others', async () => {
  const services = fakeServices();
  services.storage.saveSignOutMessageToDisplay('Your session has expired');
  const rootStore = new RootStore(services);
  const log: string[] = [];
  for (const name of steps) {
    const init = async () => {
      log.push(name);
      await Promise.resolve();
      log.push('end');
      if (name === 'authStore') throw new Error('?');
    };
    Object.assign(rootStore[name], { init });
  }
  vi.spyOn(toast, 'show').mockImplementation(({ type, text1 }) => void log.push(type, text1));

  await rootStore.initApp();
  expect(log).toEqual([...steps.flatMap((name) => [name, 'end']), 'warning', 'Your session has expired']);
  expect(rootStore.loadingState).toBe('done');
  expect(callsOf(services.errorTracking, 'logError')).toHaveLength(1);
  expect(services.storage.getSignOutMessageToDisplay()).toBeNull();
});

test('a back end that never answers does not hold up the start for long', async () => {
  vi.useFakeTimers();
  const rootStore = new RootStore(fakeServices());
  const waiting = ['appVersionStore', 'userStore', 'smartStore'];
  for (const name of steps) {
    const init = () => (waiting.includes(name) ? new Promise(() => undefined) : Promise.resolve());
    Object.assign(rootStore[name], { init });
  }
  void rootStore.initApp();
  await vi.advanceTimersByTimeAsync(10_000);
  vi.useRealTimers();
  expect(rootStore.loadingState).toBe('done');
});

test('the editor works without a session for guests only, and a lost connection is no other failure', async () => {
  const getTarnwellSessionId = vi.fn<() => unknown>().mockResolvedValueOnce(noNetwork).mockResolvedValue(answer(null));
  const { editorStore, authStore } = new RootStore(fakeServices({ getTarnwellSessionId }));
  const { dependencies } = editorStore;
  expect(await dependencies.getSessionId()).toBe('');
  authStore.authToken = new AuthToken({ accessToken: 'a', refreshToken: 'r', tokenType: 't', expiresAt: 1 });
  const lost: unknown = await dependencies.getSessionId().catch((error: unknown) => error);
  expect(HttpUtil.getProblemFromError(lost)).toBe('CONNECTION_ERROR');
  await expect(dependencies.getSessionId()).rejects.toMatchObject({ message: 'Session id not found', type: 'notify' });
});

test('whoever is signed out while the editor asks for a session does not go on as a guest, and is told once', async () => {
  const getTarnwellSessionId = async () => {
    authStore.authToken = null;
    return answer(null);
  };
  const { editorStore, authStore } = new RootStore(fakeServices({ getTarnwellSessionId }));
  authStore.authToken = new AuthToken({ accessToken: 'a', refreshToken: 'r', tokenType: 't', expiresAt: 1 });
  await expect(editorStore.dependencies.getSessionId()).rejects.toMatchObject({ type: 'silent' });
});
