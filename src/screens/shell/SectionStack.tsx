import type { ReactNode } from 'react';
import { HeaderDrawerButton } from '@/ui/navigation/HeaderDrawerButton';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { HeaderCartButton } from './HeaderCartButton';

interface SectionStackProps {
  title: string;
  /** For the cart itself. */
  withoutCartButton?: boolean;
  /** The section's further screens. */
  children?: ReactNode;
}

/** The stack of a section of the drawer. */
export const SectionStack = ({ title, withoutCartButton = false, children }: SectionStackProps) => (
  <Stack screenOptions={useDefaultHeaderOptions()}>
    <Stack.Screen
      name="index"
      options={{
        title,
        headerLeft: () => <HeaderDrawerButton />,
        headerRight: withoutCartButton ? undefined : () => <HeaderCartButton />,
      }}
    />
    {children}
  </Stack>
);
