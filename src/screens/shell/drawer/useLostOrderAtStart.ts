import { useNavigationContainerRef } from 'expo-router';
import { useCallback } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

/** The app may have ended before the shop answered an order. Only the first screen leads there; later the cart does. */
export function useLostOrderAtStart() {
  const { cartStore } = useStores();
  const navigation = useNavigationContainerRef();
  return useCallback(async () => {
    const getScreen = () => (navigation.getCurrentRoute() as { key: string } | undefined)?.key;
    const first = getScreen();
    const isInFront = () => getScreen() === first;
    if (await cartStore.findLostOrder({ isInFront, isCart: false })) router.dismissTo('/purchases');
  }, [cartStore, navigation]);
}
