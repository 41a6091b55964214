import type { NativeStackNavigationOptions } from 'expo-router';
import { useMemo } from 'react';
import { t } from '@/i18n/t';
import { useTheme } from '../theme/ThemeProvider';

/** What the headers of all stacks have in common. */
export function useDefaultHeaderOptions(): NativeStackNavigationOptions {
  const { text, color } = useTheme();
  return useMemo(
    () => ({
      headerShown: true,
      headerTitleAlign: 'center',
      headerTitleStyle: text.h1 as NativeStackNavigationOptions['headerTitleStyle'],
      headerStyle: { backgroundColor: color.white },
      headerBackButtonDisplayMode: 'minimal',
      headerBackTitle: t('common:headerBackButton.accessibilityLabel'),
    }),
    [text, color],
  );
}
