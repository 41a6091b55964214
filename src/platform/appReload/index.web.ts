import { keyValueStores } from '@/platform/keyValueStore';
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => {
  // The storage has said already when it is full. The app starts anew all the same.
  await keyValueStores.flush().catch(() => undefined);
  history.replaceState(null, '', '/');
  location.reload();
};
