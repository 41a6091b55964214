export type NotificationData = Readonly<Record<string, unknown>>;

export interface LocalNotification {
  readonly title: string;
  readonly body: string;
  readonly data?: NotificationData;
  readonly channelId: string;
  /** File address. Large icon, big picture and attachment, as far as the system shows them. */
  readonly picture?: string;
}

export type PressListener = (data: NotificationData | undefined) => Promise<void>;

export interface LocalNotifications {
  requestPermission(): Promise<boolean>;
  /** Resolves to the channel's id. */
  createChannel(id: string, name: string): Promise<string>;
  /** With high importance; a press opens the app. */
  display(notification: LocalNotification): Promise<void>;
  /** Presses while no screen of the app is in front. */
  onBackgroundPress(listener: PressListener): void;
  /** Presses while one is. Returns the function that takes the listener away. */
  onForegroundPress(listener: PressListener): () => void;
  /** The data of the notification that opened the app; nothing when none did. */
  getInitialNotification(): Promise<{ readonly data: NotificationData | undefined } | null>;
}
