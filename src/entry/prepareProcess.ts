import { preventAutoHideAsync } from 'expo-splash-screen';
import { backgroundTasks } from '@/platform/backgroundTasks';
import { remotePush } from '@/platform/remotePush';
import { BackgroundTasking } from '@/stores/BackgroundTasking';
import { BackgroundTaskingUtil } from '@/stores/BackgroundTaskingUtil';

/**
 * What every start of the process needs, with screens or without. The system looks for its tasks as soon as
 * the script has loaded, so all of this must happen at once.
 */
export function prepareProcess(): void {
  for (const { taskId, executor } of BackgroundTaskingUtil.tasksList) {
    if (!backgroundTasks.isDefined(taskId)) backgroundTasks.define(taskId, executor);
  }
  // The root layout hides it once the app has something to show.
  preventAutoHideAsync().catch(() => undefined);
  remotePush.setBackgroundMessageHandler((message) => BackgroundTasking.onSilentMessage(message));
}
