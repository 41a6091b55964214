import { useEffect } from 'react';
import { useStores } from '@/stores/useStores';

/** Propositions are kept for weeks with the prices of their day, and only the home screen fetches the offer by itself. */
export function useTodaysPrices(): void {
  const { offerStore } = useStores();
  useEffect(() => {
    if (!offerStore.offer) void offerStore.fetchOffer();
  }, [offerStore]);
}
