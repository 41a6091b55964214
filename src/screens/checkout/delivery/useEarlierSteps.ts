import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { router } from '@/platform/router';

/** Leads back to the ways of delivery from a step that was opened without them, as after a reload. */
export function useEarlierSteps(areDone: boolean): void {
  useFocusEffect(
    useCallback(() => {
      if (!areDone) router.dismissTo('/cart/delivery-providers');
    }, [areDone]),
  );
}
