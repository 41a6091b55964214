import { useLocalSearchParams } from 'expo-router';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { useCancellableFlow } from '@/ui/navigation/useCancellableFlow';
import { redirectPath } from './redirectPath';

/** What follows every sign-in of these screens. */
export function useCompletionStep() {
  const { userStore } = useStores();
  const { redirect } = useLocalSearchParams<{ redirect?: string }>();
  const { execute } = useCancellableFlow();

  return async () => {
    // A sign-in through another service hasn't fetched the account yet. Without it the app works too.
    await execute(userStore.fetchMissingUser());
    router.dismissTo(redirectPath(redirect));
    if (redirect === undefined) throw new Error('No redirect parameter in localParams');
  };
}
