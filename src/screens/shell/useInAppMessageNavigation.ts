import { usePathname } from 'expo-router';
import { useEffect } from 'react';
import { openAddress } from '@/platform/openAddress';
import { pushMessages } from '@/platform/pushMessages';
import { log } from '@/services/errorTracking/log';
import { useStores } from '@/stores/useStores';

/** Follows clicks on in-app messages. One that comes in the editor takes its place. */
export function useInAppMessageNavigation(): void {
  const { editorStore } = useStores();
  const path = usePathname();
  useEffect(
    () =>
      pushMessages.onInAppMessageClick(({ actionId }) => {
        if (!actionId) return;
        log.v('In-app message clicked with actionId:', actionId);
        const open = () => void openAddress(actionId);
        if (path.includes('editor')) void editorStore.leaveProject().then((hasLeft) => hasLeft && open());
        else open();
      }),
    [path, editorStore],
  );
}
