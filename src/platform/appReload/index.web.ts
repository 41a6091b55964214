import { finishIdleWork } from '@/platform/whenIdle';
import { keyValueStores } from '@/platform/keyValueStore';
import { giveUpUnsavedWork } from '@/platform/unsavedWork/index.web';
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => {
  await finishIdleWork();
  await keyValueStores.flush();
  giveUpUnsavedWork();
  history.replaceState(null, '', '/');
  location.reload();
};
