/*
 * Asks whether a payment under way should be put off. One button returns to the page below, the
 * other leaves the payment for the start page through useLeavePayment. PaymentStack opens it
 * through askToLeave, from the header's close button and from the hardware back of the payment
 * pages.
 */
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { useLeavePayment } from './useLeavePayment';
import { withPayment } from './withPayment';

export const PaymentDelayConfirmationScreen = withPayment(function PaymentDelayConfirmationScreen() {
  const leave = useLeavePayment();
  return (
    <ErrorScreenLayout
      icon="icon_payment_cancel"
      title={t('paymentDelayConfirmation:title.text')}
      subtitle={t('paymentDelayConfirmation:description.text')}
      backButtonTitle={t('paymentDelayConfirmation:stayHereButton.title')}
      onBackButtonPress={() => router.back()}
      confirmationButtonTitle={t('paymentDelayConfirmation:delayPaymentButton.title')}
      onConfirmationButtonPress={() => leave('/')}
    />
  );
});
