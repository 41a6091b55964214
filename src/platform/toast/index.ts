import type { ToastHost, ToastMessage } from './types';

export type { ToastHost, ToastMessage, ToastType } from './types';

/**
 * Passes messages to the mounted host; those raised before one is mounted wait for it. A dialog that lies over the
 * whole app has a host of its own, which goes first.
 */
class Toast {
  private readonly hosts: ToastHost[] = [];
  private waiting: ToastMessage[] = [];

  show(message: ToastMessage): void {
    const host = this.hosts.at(-1);
    if (host) host.show(message);
    else this.waiting.push(message);
  }

  /** Takes away the messages about a trouble that is over, wherever they are shown. */
  settle(trouble: string): void {
    this.waiting = this.waiting.filter((message) => message.trouble !== trouble);
    this.hosts.forEach((host) => host.settle?.(trouble));
  }

  /** Returns the function that takes the host away again. */
  attachHost(host: ToastHost): () => void {
    this.hosts.push(host);
    const waiting = this.waiting;
    this.waiting = [];
    waiting.forEach((message) => host.show(message));
    return () => {
      const index = this.hosts.indexOf(host);
      if (index >= 0) this.hosts.splice(index, 1);
    };
  }
}

export const toast = new Toast();
