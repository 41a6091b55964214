/*
 * Holds the routes of the debug panel and opens them only to a user marked as tester. Anyone else
 * gets an empty render and is led to the start, also when the mark is lost while the panel is
 * open.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';

/**
 * Turns the header back on for single screens, since the stack hides it by default; the photo
 * preview goes without one.
 */
const options = { ...NavigationUtil.confirmationModalScreenOptions, headerShown: true };

/** The testers' panel. Its address alone lets nobody else in. */
export const DebugStack = observer(function DebugStack() {
  // No user, or one not loaded yet, counts as no tester.
  const isTester = useStores().userStore.user?.isTester ?? false;
  const headerOptions = useDefaultHeaderOptions();
  useEffect(() => {
    if (!isTester) router.dismissTo('/');
  }, [isTester]);

  // The effect runs only after rendering, so the routes must be held back here as well.
  if (!isTester) return null;
  return (
    <Stack screenOptions={{ ...headerOptions, headerShown: false }}>
      <Stack.Screen name="index" options={{ ...options, headerTitle: 'Debug Panel' }} />
      <Stack.Screen name="smart-photo-list" options={options} />
      <Stack.Screen
        name="smart-photo-list/photo-preview"
        options={{ presentation: 'transparentModal', animation: 'none', animationDuration: 0 }}
      />
    </Stack>
  );
});
