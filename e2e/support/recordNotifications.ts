import type { Page } from 'playwright-core';

interface ShownNotification {
  readonly body: string;
  /** The address of its picture. */
  readonly icon?: string;
  press(): void;
}

declare global {
  interface Window {
    /** What the system has shown, the newest last. */
    shown: ShownNotification[];
  }
}

/** From the next start of the page on. Headless browsers show no notifications; these can be read and pressed. */
export const recordNotifications = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    window.shown = [];
    class RecordedNotification extends EventTarget {
      static readonly permission = 'granted';
      static readonly requestPermission = () => Promise.resolve('granted');
      constructor(_title: string, { body = '', icon }: NotificationOptions = {}) {
        super();
        window.shown.push({ body, icon, press: () => void this.dispatchEvent(new Event('click')) });
      }
      close() {}
    }
    Object.assign(window, { Notification: RecordedNotification });
  });
