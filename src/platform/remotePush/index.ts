import { getDevicePushTokenAsync, registerTaskAsync, subscribeToTopicAsync } from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState } from 'react-native';
import { dataOf } from './dataOf';
import type { RemotePush } from './types';

export type { DataMessage, RemotePush } from './types';

const taskName = 'REMOTE-PUSH-TASK';
let isRegistered = false;

export const remotePush: RemotePush = {
  isRegistered: () => Promise.resolve(isRegistered),
  async register() {
    await getDevicePushTokenAsync();
    isRegistered = true;
  },
  async subscribeToTopic(topic) {
    await subscribeToTopicAsync(topic);
  },
  async getDeviceToken() {
    const { data } = await getDevicePushTokenAsync();
    return typeof data === 'string' && data ? data : null;
  },
  setBackgroundMessageHandler(handler) {
    defineTask(taskName, async ({ data, error }) => {
      if (!error && AppState.currentState !== 'active') await handler({ data: dataOf(data) });
    });
    registerTaskAsync(taskName).catch((error: unknown) =>
      console.warn('No silent messages will arrive.', String(error)),
    );
  },
};
