import { useEffect, useState } from 'react';
import { router } from '@/platform/router';
import type { AppUpdateState } from '@/stores/appVersion/AppUpdateState';
import { useStores } from '@/stores/useStores';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';

/**
 * Keeps the person on an update screen while its update is asked for. The screen can also be opened by its address,
 * or loaded again after the update: then the answer is false, and the way leads to the start.
 */
export function useUpdateRequest(state: AppUpdateState): boolean {
  const { appVersionStore } = useStores();
  // Skipping an update ends its state; the screen then goes by itself.
  const [isRequested] = useState(appVersionStore.appUpdateState === state);
  useBlockHardwareBack(undefined, isRequested);
  useEffect(() => {
    if (!isRequested) router.dismissTo('/');
  }, [isRequested]);
  return isRequested;
}
