import { useGlobalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { HeaderCloseStackButton } from '@/ui/navigation/HeaderCloseStackButton';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { redirectPath } from './redirectPath';
import { useSettleLogin } from './useSettleLogin';

/** The screens by which a guest signs in. Whoever is signed in already is led on. */
export function AuthStack() {
  const { authStore } = useStores();
  const headerOptions = useDefaultHeaderOptions();
  const { text } = useTheme();
  const { redirect } = useGlobalSearchParams<{ redirect?: string }>();
  // Only when the stack opens: a sign-in on its own screens ends with their own steps.
  const [wayOn] = useState(() => (authStore.isSignedIn ? redirectPath(redirect) : null));

  useSettleLogin();
  useEffect(() => {
    if (wayOn) router.dismissTo(wayOn);
  }, [wayOn]);

  if (wayOn) return null;
  return (
    // These titles name the app, which in some languages is too long for the usual size.
    <Stack screenOptions={{ ...headerOptions, headerTitleStyle: text.h2 as typeof headerOptions.headerTitleStyle }}>
      <Stack.Screen
        name="sign-in"
        // For the one below a sign-up that was opened by its address.
        initialParams={{ redirect }}
        options={{
          title: t('signIn:header.title'),
          headerBackVisible: false,
          headerRight: (props) => <HeaderCloseStackButton {...props} />,
        }}
      />
      <Stack.Screen name="sign-up" options={{ title: t('signUp:header.title') }} />
      <Stack.Screen name="reset-password" options={{ title: t('resetPassword:header.title') }} />
      <Stack.Screen name="reset-password-success" options={{ title: t('resetPasswordSuccess:header.title') }} />
    </Stack>
  );
}
