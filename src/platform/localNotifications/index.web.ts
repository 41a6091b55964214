import type { LocalNotifications, PressListener } from './types';

export type { LocalNotification, LocalNotifications, NotificationData, PressListener } from './types';

const listeners = new Set<PressListener>();

export const localNotifications: LocalNotifications = {
  async requestPermission() {
    if (!('Notification' in globalThis)) return false;
    return (await Notification.requestPermission()) === 'granted';
  },
  createChannel: (id) => Promise.resolve(id),
  display({ title, body, data, picture }) {
    if (!('Notification' in globalThis) || Notification.permission !== 'granted') return Promise.resolve();
    const notification = new Notification(title, { body, icon: picture });
    notification.addEventListener('click', () => {
      window.focus();
      notification.close();
      listeners.forEach((listener) => void listener(data));
    });
    return Promise.resolve();
  },
  // A page that is gone shows no notifications, so every press finds the page alive.
  onBackgroundPress: () => undefined,
  onForegroundPress(listener) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  getInitialNotification: () => Promise.resolve(null),
};
