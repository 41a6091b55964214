import { useEffect } from 'react';
import { log } from '@/services/errorTracking/log';
import { useStores } from '@/stores/useStores';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { closeEditor } from './closeEditor';

/** All screens of the open project, from its set-up on. The project is closed with them. */
export function EditorStack() {
  const stores = useStores();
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
      <Stack.Screen
        name="close-editor-confirmation"
        options={{ animation: 'slide_from_bottom', presentation: 'containedTransparentModal', headerShown: false }}
      />
    </Stack>
  );
}
