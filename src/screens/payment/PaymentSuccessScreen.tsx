/*
 * Tells that the payment went well, asks for a review if possible, and leads on to the purchases
 * or to the start page. The condition at the end is handed to withPayment and needs both a cart
 * and payment options marked as paid, so a cart id of null or an unpaid order does not meet it.
 */
import { useEffect } from 'react';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useLeavePayment } from './useLeavePayment';
import { withPayment } from './withPayment';

/** No address opens it: only the app knows whether it has just seen a payment end well. */
export const PaymentSuccessScreen = withPayment(
  function PaymentSuccessScreen() {
    const { reviewStore } = useStores();
    const { color } = useTheme();
    const leave = useLeavePayment();
    // No handler is passed, unlike on the pages where the payment is still open: there is nothing
    // left to ask about, and the two buttons lead on.
    useBlockHardwareBack();
    // Runs after the screen has been mounted, not while it renders, and not again on later renders
    // as long as the store is the same.
    useEffect(() => void reviewStore.askForReviewIfPossible(), [reviewStore]);
    return (
      <ErrorScreenLayout
        icon="icon_payment_success"
        iconColor={color.white}
        iconBackgroundColor={color.brand[200]}
        title={t('paymentSuccess:title.text')}
        subtitle={t('paymentSuccess:description.text')}
        backButtonTitle={t('paymentSuccess:myOrdersButton.title')}
        onBackButtonPress={() => leave('/purchases')}
        confirmationButtonTitle={t('paymentSuccess:offerButton.title')}
        onConfirmationButtonPress={() => leave('/')}
      />
    );
  },
  ({ cartId, paymentOptions }) => cartId !== null && paymentOptions.isPaid,
);
