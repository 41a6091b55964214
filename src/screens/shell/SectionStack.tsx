import { HeaderDrawerButton } from '@/ui/navigation/HeaderDrawerButton';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { HeaderCartButton } from './HeaderCartButton';

/** The stack of a section of the drawer that has one screen. */
export const SectionStack = ({ title }: { title: string }) => (
  <Stack screenOptions={useDefaultHeaderOptions()}>
    <Stack.Screen
      name="index"
      options={{ title, headerLeft: () => <HeaderDrawerButton />, headerRight: () => <HeaderCartButton /> }}
    />
  </Stack>
);
