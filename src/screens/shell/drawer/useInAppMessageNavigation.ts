import { type Href, usePathname, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { pushMessages } from '@/platform/pushMessages';
import { log } from '@/services/errorTracking/log';

/** Follows clicks on in-app messages. One that comes while a project is open takes the editor's place. */
export function useInAppMessageNavigation(): void {
  const router = useRouter();
  const path = usePathname();
  useEffect(
    () =>
      pushMessages.onInAppMessageClick(({ actionId }) => {
        if (!actionId) return;
        log.v('In-app message clicked with actionId:', actionId);
        // With its list below, for the way back.
        const options = { withAnchor: true };
        if (path.includes('editor')) router.replace(actionId as Href, options);
        else router.navigate(actionId as Href, options);
      }),
    [path, router],
  );
}
