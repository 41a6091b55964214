import { backgroundTasks, type RegisteredTask } from '@/platform/backgroundTasks';
import type { DataMessage } from '@/platform/remotePush';
import { KeyValueStorageService } from '@/services/storage/KeyValueStorageService';
import { BackgroundTaskingUtil } from './BackgroundTaskingUtil';

/** In minutes. */
const defaultInterval = 600;

/** The registrations with the system's scheduler, which testers make, and the work that silent messages ask for. */
export const BackgroundTasking = {
  /** A registration that exists keeps its interval, given in minutes. */
  async registerBackgroundTask(taskId: string, minimumInterval: number): Promise<void> {
    if ((await backgroundTasks.isRegistered(taskId)) || !backgroundTasks.isDefined(taskId)) return;
    await backgroundTasks.register(taskId, { minimumInterval });
  },

  async unregisterBackgroundTask(taskId: string): Promise<void> {
    if (await backgroundTasks.isRegistered(taskId)) await backgroundTasks.unregister(taskId);
  },

  async registerAllBackgroundTasks(minimumInterval = defaultInterval): Promise<void> {
    for (const { taskId } of BackgroundTaskingUtil.tasksList) {
      await BackgroundTasking.registerBackgroundTask(taskId, minimumInterval);
    }
  },

  async unregisterAllBackgroundTasks(): Promise<void> {
    for (const { taskId } of BackgroundTaskingUtil.tasksList) await BackgroundTasking.unregisterBackgroundTask(taskId);
  },

  async reregisterAllBackgroundTasks(minimumInterval?: number): Promise<void> {
    await BackgroundTasking.unregisterAllBackgroundTasks();
    await BackgroundTasking.registerAllBackgroundTasks(minimumInterval);
  },

  getRegisteredTasks: (): Promise<RegisteredTask[]> => backgroundTasks.getRegistered(),

  async onSilentMessage({ data }: DataMessage): Promise<void> {
    new KeyValueStorageService().saveDebugFcmTriggerCountAndLastMessage(data && JSON.stringify(data));
    // The values are text, so "false" counts as set.
    if (data?.['scoring']) await BackgroundTaskingUtil.photoSynchronizationExecutor();
    else if (data?.['propositionsGenerating']) await BackgroundTaskingUtil.generatePropositionsExecutor();
  },
};
