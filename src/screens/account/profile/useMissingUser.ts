import { useEffect } from 'react';
import { LoadingState } from '@/common/LoadingState';
import { useStores } from '@/stores/useStores';

/** Fetches the account where the start could not, once for each time that the screen is opened. */
export function useMissingUser(): void {
  const { userStore } = useStores();
  useEffect(() => {
    const { user, fetchUserLoadingState } = userStore;
    if (!user && fetchUserLoadingState !== LoadingState.LOADING) void userStore.fetchUser();
  }, [userStore]);
}
