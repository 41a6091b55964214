export type ToastType = 'info' | 'warning' | 'error' | 'success';

export interface ToastMessage {
  readonly type: ToastType;
  readonly text1: string;
  readonly text2?: string;
  /** False keeps the message up until it is dismissed. */
  readonly autoHide?: boolean;
  /** In milliseconds. */
  readonly visibilityTime?: number;
  /** What the message complains of. It goes as soon as that is over. */
  readonly trouble?: string;
}

/** The mounted view that draws the messages. */
export interface ToastHost {
  show(message: ToastMessage): void;
  settle?(trouble: string): void;
}
