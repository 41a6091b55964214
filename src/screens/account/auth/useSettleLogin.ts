import { useNavigation } from 'expo-router';
import { useEffect } from 'react';
import { NavigationPromises } from '@/platform/navigationPromises';
import { useStores } from '@/stores/useStores';

/** Whoever waits for a sign-in learns, when this screen is left, whether there was one. */
export function useSettleLogin(): void {
  const { authStore } = useStores();
  const navigation = useNavigation();
  useEffect(() => {
    let isOpen = true;
    const settle = () => {
      if (isOpen) NavigationPromises.resolveNavigationPromise('login', authStore.isSignedIn);
      isOpen = false;
    };
    const stop = navigation.addListener('beforeRemove', settle);
    return () => {
      stop();
      // The browser's back button removes the screen without that event.
      settle();
    };
  }, [navigation, authStore]);
}
