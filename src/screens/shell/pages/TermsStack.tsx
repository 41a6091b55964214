import { t } from '@/i18n/t';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';

const { confirmationModalScreenOptions } = NavigationUtil;

/** Closing either page leads back to the screen that opened it. */
export const TermsStack = () => (
  <Stack screenOptions={useDefaultHeaderOptions()}>
    <Stack.Screen name="index" options={{ ...confirmationModalScreenOptions, headerTitle: t('terms:header.title') }} />
    <Stack.Screen
      name="privacy-policy"
      options={{ ...confirmationModalScreenOptions, headerTitle: t('privacyPolicy:header.title') }}
    />
  </Stack>
);
