import { type NativeStackNavigationProp, useNavigation, useRoute } from 'expo-router';
import { useCallback, useEffect } from 'react';
import { guardFromAddresses } from '@/platform/openAddress';
import { router } from '@/platform/router';
import { log } from '@/services/errorTracking/log';
import { useStores } from '@/stores/useStores';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { closeEditor } from './closeEditor';
import { useWayBack } from './useWayBack';

/** All screens of the open project, from its set-up on. The project is closed with them. */
export function EditorStack() {
  const stores = useStores();
  const { editorStore } = stores;
  const closeScreens = useCloseScreens();
  useWayBack();
  useEffect(() => {
    editorStore.setCloseScreens(closeScreens);
    return () => editorStore.setCloseScreens(null);
  }, [editorStore, closeScreens]);
  useEffect(() => guardFromAddresses(() => editorStore.leaveProject({ isCovered: true })), [editorStore]);
  useEffect(() => {
    log.v(`editor mounting - ${stores.editorStore.project?.id}`);
    return () => closeEditor(stores);
  }, [stores]);

  return (
    <Stack screenOptions={useDefaultHeaderOptions()}>
      <Stack.Screen name="(tabs)" options={{ headerShown: false }} />
      <Stack.Screen name="blank-step" />
      <Stack.Screen
        name="month-selector"
        options={({ route }) => ({ headerTitle: (route.params as { headerTitle?: string } | undefined)?.headerTitle })}
      />
    </Stack>
  );
}

/** Takes the editor away, also from below a page that a message has opened above it. */
function useCloseScreens(): () => void {
  const navigation = useNavigation<NativeStackNavigationProp<Record<string, object | undefined>>>();
  const { key } = useRoute();
  return useCallback(() => {
    const state = navigation.getState();
    const place = state.routes.findIndex((route) => route.key === key);
    const above = state.routes.slice(place + 1);
    // Such a page has a home screen of its own below it, and needs no other.
    const left = above[0]?.name === '(drawer)' ? above : [...state.routes.slice(0, place), ...above];
    if (left.length) navigation.reset({ ...state, routes: left, index: left.length - 1 });
    else router.dismissTo('/');
  }, [navigation, key]);
}
