import { useNavigation } from 'expo-router';
import { useCallback } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

/**
 * For the cart and the screens above it. Leads to an order whose answer got lost: it would be placed again if nobody saw
 * it. Tells whether there is nothing left to do: it is found, or the customer has left the cart.
 */
export function useLostOrder() {
  const { cartStore } = useStores();
  const section = useNavigation('/(app)/(drawer)');
  return useCallback(async () => {
    const isFound = await cartStore.findLostOrder({ isInFront: section.isFocused, isCart: true });
    if (isFound) router.dismissTo('/purchases');
    return isFound || !section.isFocused();
  }, [cartStore, section]);
}
