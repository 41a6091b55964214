import { observer } from 'mobx-react-lite';
import { LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { payCart } from './payCart';
import { useLeavePayment } from './useLeavePayment';
import { withPayment } from './withPayment';

export const PaymentErrorScreen = withPayment(
  observer(function PaymentErrorScreen() {
    const { paymentStore } = useStores();
    const { color } = useTheme();
    const leave = useLeavePayment();
    useBlockHardwareBack();
    return (
      <LoadingStateSwitcher
        loadingState={LoadingStateUtil.getCombinedState([
          paymentStore.fetchPaymentOptionsLoadingState,
          paymentStore.expressDeliveryCheckoutLoadingState,
          // The only way to pay starts from here, and takes its time.
          paymentStore.checkoutLoadingState,
        ])}
        tryAgainCallback={() => paymentStore.clearCheckoutLoadingState()}
      >
        <ErrorScreenLayout
          icon="icon_warning_big"
          iconColor={color.white}
          iconBackgroundColor={color.error[300]}
          title={t('paymentError:title.text')}
          subtitle={t('paymentError:description.text')}
          backButtonTitle={t('paymentError:payAgainButton.title')}
          onBackButtonPress={() => void payCart(paymentStore)}
          confirmationButtonTitle={t('paymentError:offerButton.title')}
          onConfirmationButtonPress={() => leave('/')}
        />
      </LoadingStateSwitcher>
    );
  }),
);
