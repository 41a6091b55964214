import { finishIdleWork } from '@/platform/whenIdle';
import { keyValueStores } from '@/platform/keyValueStore';
import type { ReloadApp } from './types';

export const reloadApp: ReloadApp = async () => {
  await finishIdleWork();
  // The storage has said already when it is full. The app starts anew all the same.
  await keyValueStores.flush().catch(() => undefined);
  // Nobody is asked whether work may be lost: the app can't go on as it is.
  window.addEventListener('beforeunload', (event) => event.stopImmediatePropagation(), { capture: true });
  history.replaceState(null, '', '/');
  location.reload();
};
