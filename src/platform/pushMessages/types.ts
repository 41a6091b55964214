export interface PushClick {
  readonly additionalData?: Readonly<Record<string, unknown>>;
}

export interface InAppMessageClick {
  readonly actionId?: string;
}

/** The vendor of push and in-app messages, who chooses the recipients by the tags of each user. */
export interface PushMessages {
  setLogLevel(level: 'none' | 'verbose'): void;
  initialize(appId: string): void;
  login(userId: string): void;
  addEmail(email: string): void;
  addTags(tags: Readonly<Record<string, string>>): void;
  removeTags(names: readonly string[]): void;
  /** Asks the system; a person who refused before is not led to the system's settings. */
  requestPermission(): Promise<boolean>;
  getSubscriptionId(): Promise<string | null>;
  /** Both return the function that takes the listener away. */
  onPushClick(listener: (click: PushClick) => void): () => void;
  onInAppMessageClick(listener: (click: InAppMessageClick) => void): () => void;
}
