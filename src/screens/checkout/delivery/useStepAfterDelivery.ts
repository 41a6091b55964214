import { useNavigation } from 'expo-router';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';

/** Opens it, unless the person has left the screen while the delivery was being saved. */
export function useStepAfterDelivery(): () => void {
  const { cartStore } = useStores();
  const navigation = useNavigation();
  return () => {
    if (!navigation.isFocused()) return;
    // The photos of web orders are at the lab already.
    router.navigate(cartStore.areOnlyWebOrdersSelected ? '/cart/summary' : '/cart/foreground-upload');
  };
}
