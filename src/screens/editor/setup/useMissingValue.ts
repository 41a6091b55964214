import { useEffect, useRef } from 'react';
import { useStores } from '@/stores/useStores';

/**
 * For a value that the product family must have. When it is missing, the look-up, which then fails, runs once more after
 * drawing: it sets the state by which the set-up shows an error.
 */
export function useMissingValue(isMissing: boolean, lookUp: () => unknown): void {
  const { errorTracking } = useStores().services;
  const latest = useRef(lookUp);
  useEffect(() => {
    latest.current = lookUp;
  });
  useEffect(() => {
    if (!isMissing) return;
    try {
      latest.current();
    } catch (error) {
      errorTracking.logError(error);
    }
  }, [isMissing, errorTracking]);
}
