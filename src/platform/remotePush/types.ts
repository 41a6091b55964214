/** A message without anything to show; the values of `data` are text. */
export interface DataMessage {
  readonly data?: Readonly<Record<string, string>>;
}

export interface RemotePush {
  isRegistered(): Promise<boolean>;
  register(): Promise<void>;
  subscribeToTopic(topic: string): Promise<void>;
  /** The system's own token of this device. */
  getDeviceToken(): Promise<string | null>;
  /** Called for data messages that arrive while no screen of the app is in front. One handler a process. */
  setBackgroundMessageHandler(handler: (message: DataMessage) => Promise<void>): void;
}
