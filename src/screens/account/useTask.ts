import { useCallback } from 'react';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { useStores } from '@/stores/useStores';

/** For presses that start something longer. What goes wrong in it is reported; that the screen has gone isn't wrong. */
export function useTask() {
  const { errorTracking } = useStores().services;
  return useCallback(
    (task: () => Promise<void>) =>
      void task().catch((error: unknown) => {
        if (!ErrorHandler.isCanceled(error)) errorTracking.logError(error);
      }),
    [errorTracking],
  );
}
