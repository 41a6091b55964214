import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { HeaderCloseStackButton } from '@/ui/navigation/HeaderCloseStackButton';
import { NavigationUtil } from '@/ui/navigation/NavigationUtil';
import { Stack } from '@/ui/navigation/Stack';
import { useDefaultHeaderOptions } from '@/ui/navigation/useDefaultHeaderOptions';

/** A payment under way is left only through a question. */
export const askToLeave = (): void => router.navigate('/payment/delay-confirmation');

const closable = {
  gestureEnabled: false,
  headerRight: (props: object) => <HeaderCloseStackButton {...props} onPress={askToLeave} />,
} as const;

/**
 * Messages without a header, which leave by their own buttons only. The title names a browser's page. A page that opens
 * above a modal becomes one itself, and iPhones keep the lowest of several on the screen when the whole stack goes.
 */
const message = (title: string) => ({
  ...NavigationUtil.confirmationModalScreenOptions,
  presentation: 'card' as const,
  headerShown: false,
  gestureEnabled: false,
  title,
});

export const PaymentStack = () => (
  <Stack screenOptions={{ ...useDefaultHeaderOptions(), headerLeft: () => null, headerBackVisible: false }}>
    <Stack.Screen name="providers" options={{ ...closable, title: t('paymentProviders:header.title') }} />
    <Stack.Screen name="webview-gate" options={{ ...closable, title: t('webviewGate:header.title') }} />
    <Stack.Screen name="delay-confirmation" options={message(t('paymentDelayConfirmation:title.text'))} />
    <Stack.Screen name="error" options={message(t('paymentError:title.text'))} />
    <Stack.Screen name="success" options={message(t('paymentSuccess:title.text'))} />
    <Stack.Screen name="express-decision" options={message(t('deliveryExpress:title.text'))} />
  </Stack>
);
