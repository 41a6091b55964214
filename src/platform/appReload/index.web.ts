import { finishIdleWork } from '@/platform/whenIdle';
import { keyValueStores } from '@/platform/keyValueStore';
import { giveUpUnsavedWork } from '@/platform/unsavedWork/index.web';
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => {
  await finishIdleWork();
  // The storage has said already when it is full. The app starts anew all the same.
  await keyValueStores.flush().catch(() => undefined);
  giveUpUnsavedWork();
  history.replaceState(null, '', '/');
  location.reload();
};
