import { Redirect, useIsFocused } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { router } from '@/platform/router';
import { tellEndOfTransition } from '@/platform/screenTransition';
import { AppUpdateState } from '@/stores/appVersion/AppUpdateState';
import { useStores } from '@/stores/useStores';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { STApp } from './STApp';
import { useInAppMessageNavigation } from './useInAppMessageNavigation';

const { CURRENT, UPDATE_REQUIRED, UPDATE_RECOMMENDED } = AppUpdateState;

/** Holds every screen but those that ask for an update. */
export const AppLayout = observer(function AppLayout() {
  const { appVersionStore, photoStore, configStore } = useStores();
  const { appUpdateState } = appVersionStore;
  // False below a page that stands beside the app and was opened by its address.
  const isInFront = useIsFocused();
  // Not in the drawer's layout: the editor of a project from the cart has no drawer below it.
  useInAppMessageNavigation();

  useEffect(() => {
    if (appUpdateState === CURRENT && isInFront) configStore.markMainNavigatorAsReady();
  }, [appUpdateState, isInFront, configStore]);
  useEffect(() => {
    // Once a start: the state changes at most from here to "CURRENT".
    if (appUpdateState === UPDATE_RECOMMENDED) router.navigate('/update/recommended');
  }, [appUpdateState]);

  if (appUpdateState === UPDATE_REQUIRED) return <Redirect href="/update/required" />;
  return (
    <>
      <STApp />
      <Stack screenOptions={{ headerShown: false }} unstable_nativeProps={stackEvents}>
        <Stack.Screen name="(drawer)" />
        <Stack.Screen name="(auth)" options={modal} />
        <Stack.Screen name="editor" />
        {/* Not among the editor's own: those would come a second time when a page lies above them. */}
        <Stack.Screen name="(question)/editor/close-editor-confirmation" options={modal} />
        <Stack.Screen name="payment" options={{ gestureEnabled: false }} />
        <Stack.Screen name="terms" options={modal} />
        <Stack.Screen
          name="permissions/gallery"
          options={{
            ...NavigationUtil.confirmationModalScreenOptions,
            headerShown: photoStore.permissions.hasAskedBefore,
          }}
        />
      </Stack>
    </>
  );
});

const stackEvents = { onFinishTransitioning: tellEndOfTransition };
const modal = { animation: 'slide_from_bottom', presentation: 'containedTransparentModal' } as const;
