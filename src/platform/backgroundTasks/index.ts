import { BackgroundTaskResult, registerTaskAsync, unregisterTaskAsync } from 'expo-background-task';
import { defineTask, getRegisteredTasksAsync, isTaskDefined, isTaskRegisteredAsync } from 'expo-task-manager';
import type { BackgroundTasks, RegisteredTask } from './types';

export type { BackgroundTasks, RegisteredTask } from './types';

export const backgroundTasks: BackgroundTasks = {
  define: (taskName, executor) =>
    defineTask(taskName, async () => {
      await executor();
      return BackgroundTaskResult.Success;
    }),
  isDefined: isTaskDefined,
  isRegistered: isTaskRegisteredAsync,
  register: registerTaskAsync,
  unregister: unregisterTaskAsync,
  async getRegistered() {
    const tasks = await getRegisteredTasksAsync();
    return tasks.map(({ taskName, options }): RegisteredTask => ({
      taskName,
      options: options as RegisteredTask['options'],
    }));
  },
};
