import { keyValueStores } from '@/platform/keyValueStore';
import type { OtherPages, PageMessage } from './types';

const listeners = new Map<PageMessage, () => void>();
const channel = new BroadcastChannel('pages');
channel.addEventListener('message', ({ data }: MessageEvent<PageMessage>) => listeners.get(data)?.());

export const otherPages: OtherPages = {
  tell(message) {
    void keyValueStores.flush().then(() => channel.postMessage(message));
  },
  onMessage: (message, listener) => void listeners.set(message, listener),
};
