import { useCallback } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

/** Leads to an order whose answer got lost: it would be placed again if nobody saw it. Tells whether there is one. */
export function useLostOrder() {
  const { cartStore } = useStores();
  return useCallback(async () => {
    const isFound = await cartStore.findLostOrder();
    if (isFound) router.dismissTo('/purchases');
    return isFound;
  }, [cartStore]);
}
