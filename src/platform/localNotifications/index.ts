import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  clearLastNotificationResponseAsync,
  getLastNotificationResponseAsync,
  requestPermissionsAsync,
  scheduleNotificationAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
} from 'expo-notifications';
import { AppState } from 'react-native';
import type { LocalNotifications, PressListener } from './types';

export type { LocalNotification, LocalNotifications, NotificationData, PressListener } from './types';

// Without this the system hides what arrives while the app is in front.
setNotificationHandler({
  handleNotification: () =>
    Promise.resolve({ shouldShowBanner: true, shouldShowList: true, shouldPlaySound: false, shouldSetBadge: false }),
});

/** The library tells of all presses alike; where the app stood at that moment tells them apart. */
function onPress(isWanted: (isInFront: boolean) => boolean, listener: PressListener): () => void {
  const subscription = addNotificationResponseReceivedListener(({ notification }) => {
    if (isWanted(AppState.currentState === 'active')) void listener(notification.request.content.data);
  });
  return () => subscription.remove();
}

export const localNotifications: LocalNotifications = {
  requestPermission: async () => (await requestPermissionsAsync()).granted,
  async createChannel(id, name) {
    const channel = await setNotificationChannelAsync(id, { name, importance: AndroidImportance.HIGH });
    return channel?.id ?? id;
  },
  async display({ title, body, data, channelId, picture }) {
    const attachments = picture ? [{ identifier: 'picture', url: picture, type: 'public.jpeg' }] : [];
    await scheduleNotificationAsync({
      content: { title, body, data: { ...data }, attachments },
      trigger: { channelId },
    });
  },
  onBackgroundPress: (listener) => void onPress((isInFront) => !isInFront, listener),
  onForegroundPress: (listener) => onPress((isInFront) => isInFront, listener),
  async getInitialNotification() {
    const response = await getLastNotificationResponseAsync();
    // The system remembers it beyond a restart of the script, which would open it again.
    if (response) await clearLastNotificationResponseAsync();
    return response && { data: response.notification.request.content.data };
  },
};
