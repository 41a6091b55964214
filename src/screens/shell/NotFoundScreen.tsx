import { Redirect, usePathname } from 'expo-router';
import { useEffect, useState } from 'react';
import { useStores } from '@/stores/useStores';

/** For addresses that lead nowhere. */
export function NotFoundScreen() {
  const { errorTracking } = useStores().services;
  // The redirect changes the path before this screen has gone.
  const [path] = useState(usePathname());
  useEffect(() => errorTracking.logWarning(new Error(`page not found: ${path}`)), [errorTracking, path]);
  return <Redirect href="/" />;
}
