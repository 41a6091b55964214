import { reloadAppAsync } from 'expo';
import { keyValueStores } from '@/platform/keyValueStore';
import { finishIdleWork } from '@/platform/whenIdle';
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => {
  await finishIdleWork();
  await keyValueStores.flush();
  await reloadAppAsync();
};
