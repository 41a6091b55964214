export type ToastType = 'info' | 'warning' | 'error' | 'success';

export interface ToastMessage {
  readonly type: ToastType;
  readonly text1: string;
  readonly text2?: string;
  /** False keeps the message up until it is dismissed. */
  readonly autoHide?: boolean;
  /** In milliseconds. */
  readonly visibilityTime?: number;
}

/** The mounted view that draws the messages. */
export interface ToastHost {
  show(message: ToastMessage): void;
}
