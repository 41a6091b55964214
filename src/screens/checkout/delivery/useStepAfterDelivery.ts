import { useNavigation } from 'expo-router';
import { router } from '@/platform/router';
import type { UserValues } from '@/stores/user/User';
import { useStores } from '@/stores/useStores';

/** Notes the recipient in the account and opens the next step, once the cart has the delivery. */
export function useStepAfterDelivery(): (recipient: UserValues) => void {
  const { cartStore, userStore } = useStores();
  const navigation = useNavigation();
  return (recipient) => {
    // Whoever has left the screen meanwhile may have corrected the account, too.
    if (!navigation.isFocused()) return;
    void userStore.updateUser(recipient);
    // The photos of web orders are at the lab already.
    router.navigate(cartStore.areOnlyWebOrdersSelected ? '/cart/summary' : '/cart/foreground-upload');
  };
}
