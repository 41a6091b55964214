import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { isWebAddress } from '@/common/isWebAddress';
import { withoutQuery } from '@/common/withoutQuery';
import { useStores } from '@/stores/useStores';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { WebScreen } from '@/screens/shell/WebScreen';
import { askToLeave } from './PaymentStack';
import { PaymentUtils } from './PaymentUtils';
import { withPayment } from './withPayment';

interface PageRequest {
  readonly url: string;
  readonly title?: string;
  readonly isTopFrame?: boolean;
}

const paid = ['OK', 'TRUE'];
const refused = ['FAIL', 'FALSE'];

/** The page of a payment gate. Where it leads to tells how the payment ended. */
export const WebviewPaymentGateScreen = withPayment(
  observer(function WebviewPaymentGateScreen() {
    const { paymentStore, cartStore, services } = useStores();
    // Another order's payment may have begun by the time that the page tells how this one has ended.
    const [paymentOptions] = useState(paymentStore.paymentOptions);
    const { selectedPaymentOption: option } = paymentOptions;
    // An account that arrives late changes the address, which would start the page afresh in the middle of the payment.
    const [address] = useState(() => option?.paymentUrl ?? '');
    /** Only the first verdict counts: a page may lead on to another one before the screen is gone. */
    const hasEnded = useRef(false);
    useBlockHardwareBack(askToLeave);
    useFocusEffect(useCallback(() => services.analytics.openPaymentGateway(), [services]));

    const end = (isPaid: boolean) => {
      if (hasEnded.current) return;
      hasEnded.current = true;
      const { initiatedOrder } = cartStore;
      if (isPaid && initiatedOrder) {
        services.analytics.purchase({ ...initiatedOrder, af_revenue: initiatedOrder.af_price });
      }
      if (isPaid) paymentOptions.confirm();
      else paymentOptions.showError();
    };

    const mayOpen = ({ url, title, isTopFrame = true }: PageRequest): boolean => {
      // What a page shows inside itself, an advertisement for example, must not end the payment.
      if (!isTopFrame || !isWebAddress(url)) return true;
      const verdict = PaymentUtils.getStatusParameterFromUri(url)?.toUpperCase() ?? '';
      const isPaid = paid.includes(verdict);
      if (isPaid || refused.includes(verdict) || url.includes('payment-unsuccessful')) {
        end(isPaid);
        return false;
      }
      if (title === 'Error occurred') {
        const message = `${option?.name} (${option?.type}) payment error`;
        services.errorTracking.logError(new Error(message), { url: withoutQuery(url) });
      }
      return true;
    };

    return (
      <WebScreen
        uri={address}
        paymentRequestEnabled
        enableApplePay
        opensAllApps
        onShouldStartLoadWithRequest={mayOpen}
      />
    );
  }),
);
