import { useEffect } from 'react';
import { useStores } from '@/stores/useStores';

/** Fetches the account where the start could not, once for each time that the screen is opened. */
export function useMissingUser(): void {
  const { userStore } = useStores();
  useEffect(() => void userStore.fetchMissingUser(), [userStore]);
}
