import { useEffect } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

/** The app may have ended before the shop answered an order, which would be placed again if nobody saw it. */
export function useLostOrder(isReady: boolean): void {
  const { cartStore } = useStores();
  useEffect(() => {
    const lookForOrder = async () => {
      if (await cartStore.findLostOrder()) router.dismissTo('/purchases');
    };
    if (isReady) void lookForOrder();
  }, [isReady, cartStore]);
}
