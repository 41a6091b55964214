import { useFocusEffect } from 'expo-router';
import { useCallback } from 'react';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { useStores } from '@/stores/useStores';

/** For the `LoadingStateSwitcher` around a form whose delivery may not reach the shop. Callers are observers. */
export function useDeliveryFailure() {
  const { deliveryStore } = useStores();
  const tryAgainCallback = useCallback(
    () => deliveryStore.setUpdateDeliveryLoadingState(LoadingState.DONE),
    [deliveryStore],
  );
  // The failure of an earlier visit, or of the other form, says nothing about this one.
  useFocusEffect(tryAgainCallback);
  return {
    loadingState: LoadingStateUtil.getCombinedErrorState([deliveryStore.updateDeliverLoadingState]),
    tryAgainCallback,
  };
}
