import { Redirect, usePathname } from 'expo-router';
import { useEffect } from 'react';
import { useStores } from '@/stores/useStores';

/** For addresses that lead nowhere. */
export function NotFoundScreen() {
  const { errorTracking } = useStores().services;
  const path = usePathname();
  useEffect(() => errorTracking.logWarning(new Error(`page not found: ${path}`)), [errorTracking, path]);
  return <Redirect href="/" />;
}
