import { keyValueStores } from '@/platform/keyValueStore';
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => {
  await keyValueStores.flush();
  history.replaceState(null, '', '/');
  location.reload();
};
