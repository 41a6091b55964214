import { useEffect, useRef } from 'react';
import { appState } from '@/platform/appState';

/** Opens the system's settings and waits, for as long as it takes, until the person is back in the app. */
export function useVisitToSettings(): () => Promise<void> {
  const subscription = useRef<{ remove(): void }>(undefined);
  useEffect(() => () => subscription.current?.remove(), []);
  return async () => {
    const isBack = new Promise<void>((resolve) => {
      subscription.current?.remove();
      subscription.current = appState.addListener((state) => {
        if (state !== 'active') return;
        subscription.current?.remove();
        resolve();
      });
    });
    await appState.openSettings();
    await isBack;
  };
}
