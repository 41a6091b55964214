import type { ToastHost, ToastMessage } from './types';

export type { ToastHost, ToastMessage, ToastType } from './types';

/** Passes messages to the mounted host; those raised before one is mounted wait for it. */
class Toast {
  private host: ToastHost | undefined;
  private waiting: ToastMessage[] = [];

  show(message: ToastMessage): void {
    if (this.host) this.host.show(message);
    else this.waiting.push(message);
  }

  /** Returns the function that takes the host away again. */
  attachHost(host: ToastHost): () => void {
    this.host = host;
    const waiting = this.waiting;
    this.waiting = [];
    waiting.forEach((message) => host.show(message));
    return () => {
      if (this.host === host) this.host = undefined;
    };
  }
}

export const toast = new Toast();
