import { reloadAppAsync } from 'expo';
import { finishIdleWork } from '@/platform/whenIdle';
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => {
  await finishIdleWork();
  await reloadAppAsync();
};
