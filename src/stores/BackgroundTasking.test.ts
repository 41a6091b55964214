import { beforeEach, expect, test, vi } from 'vitest';
import { backgroundTasks } from '@/platform/backgroundTasks';
import { device } from '@/platform/device';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { AuthToken } from '@/services/storage/AuthToken';
import { KeyValueStorageService } from '@/services/storage/KeyValueStorageService';
import { answer, callsOf, fakeServices, noNetwork } from '../../tests/fakeServices';
import { BackgroundTasking } from './BackgroundTasking';
import { BackgroundTaskingUtil } from './BackgroundTaskingUtil';
import { RootStore } from './RootStore';
import { AutoCreation } from './smart/AutoCreation';

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(device, 'getPreferredRegions').mockReturnValue([]);
  ErrorHandler.signOutMethod = undefined;
});

test.each([
  [{ scoring: 'false', propositionsGenerating: '1' }, 1, 0],
  [{ propositionsGenerating: '1' }, 0, 1],
  [{ scoring: '' }, 0, 0],
  [undefined, 0, 0],
])('a silent message with %j starts its work', async (data, synchronisations, generations) => {
  const { storage } = fakeServices();
  const synchronise = vi.spyOn(BackgroundTaskingUtil, 'photoSynchronizationExecutor').mockResolvedValue();
  const generate = vi.spyOn(BackgroundTaskingUtil, 'generatePropositionsExecutor').mockResolvedValue();
  await BackgroundTasking.onSilentMessage({ data });
  expect(synchronise).toHaveBeenCalledTimes(synchronisations);
  expect(generate).toHaveBeenCalledTimes(generations);
  expect(storage.getDebugFcmTriggerCountAndLastMessage()).toMatchObject({
    triggerCount: 1,
    lastMessage: data && JSON.stringify(data),
  });
});

test('a registration keeps its interval until all are made anew', async () => {
  for (const { taskId, executor } of BackgroundTaskingUtil.tasksList) backgroundTasks.define(taskId, executor);
  const intervals = async () =>
    (await BackgroundTasking.getRegisteredTasks()).map(({ options }) => options.minimumInterval);
  await BackgroundTasking.registerAllBackgroundTasks();
  await BackgroundTasking.registerAllBackgroundTasks(15);
  await BackgroundTasking.registerBackgroundTask('NEVER-DEFINED', 15);
  expect(await intervals()).toEqual([600, 600]);
  await BackgroundTasking.reregisterAllBackgroundTasks(30);
  expect(await intervals()).toEqual([30, 30]);
  for (const interval of [0, Number.NaN]) {
    await expect(BackgroundTasking.reregisterAllBackgroundTasks(interval)).rejects.toThrow('minutes');
    expect(await intervals()).toEqual([]);
  }
  await BackgroundTasking.reregisterAllBackgroundTasks(15);
  await BackgroundTasking.unregisterAllBackgroundTasks();
  expect(await intervals()).toEqual([]);
});

test.each([
  ['a guest', false, answer(null), 1],
  ['somebody signed in', true, answer({ id: 7, email: 'anna@example.com' }), 1],
  ['somebody signed in whose account could not be fetched', true, noNetwork, 0],
])('a run for %s leaves the living app as it was', async (_case, isSignedIn, user, generations) => {
  const services = fakeServices({ getUser: async () => user });
  if (isSignedIn) {
    const token = { accessToken: 'a', refreshToken: 'r', tokenType: 't', expiresAt: 1 };
    services.storage.saveAuthToken(new AuthToken(token));
  }
  const livingApp = new KeyValueStorageService();
  livingApp.saveUserReadMessageId(1);
  vi.spyOn(BackgroundTaskingUtil, 'initServices').mockReturnValue(services);
  const dispose = vi.spyOn(RootStore.prototype, 'dispose');
  const waitForRun = vi.spyOn(AutoCreation.prototype, 'waitForRun');

  await BackgroundTaskingUtil.generatePropositionsExecutor();
  expect(waitForRun).toHaveBeenCalledTimes(generations);
  expect(ErrorHandler.signOutMethod).toBeUndefined();
  expect(livingApp.getUserReadMessagesIds()).toEqual([1]);
  expect(dispose).toHaveBeenCalledOnce();
  expect(callsOf(services.errorTracking, 'logWarning')).toEqual([]);
});
