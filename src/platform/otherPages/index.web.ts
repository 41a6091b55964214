import { keyValueStores } from '@/platform/keyValueStore';
import type { OtherPages, PageMessage } from './types';

const channel = new BroadcastChannel('pages');

export const otherPages: OtherPages = {
  tell: (message) => void keyValueStores.flush().then(() => channel.postMessage(message)),
  onMessage(message, listener) {
    channel.addEventListener('message', ({ data }: MessageEvent<PageMessage>) => data === message && listener());
  },
};
