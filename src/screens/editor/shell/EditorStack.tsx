import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';

/** All screens of the open project, from its set-up on. */
export const EditorStack = () => (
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
