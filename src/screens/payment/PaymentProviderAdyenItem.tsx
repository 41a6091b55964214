import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { CardCheckoutProvider, useCardCheckout } from '@/platform/cardDropIn';
import type { AdyenPaymentOption } from '@/stores/payment/AdyenPaymentOption';
import { PaymentProviderItem } from './PaymentProviderItem';
import { useAdyenPayment } from './useAdyenPayment';

interface PaymentProviderAdyenItemProps {
  item: AdyenPaymentOption;
}

/** The row of an option that is paid in the card vendor's drop-in, which lives as long as the option's session. */
export const PaymentProviderAdyenItem = observer(function PaymentProviderAdyenItem({
  item,
}: PaymentProviderAdyenItemProps) {
  const { getConfig, getSession, onPaymentComplete, onPaymentError } = useAdyenPayment(item);
  return (
    <>
      {item.config.session ? (
        <CardCheckoutProvider
          config={getConfig}
          session={getSession}
          onComplete={onPaymentComplete}
          onError={onPaymentError}
        >
          <StartRegistration item={item} />
        </CardCheckoutProvider>
      ) : null}
      {/* Beside the drop-in: sessions come and go, and a row that was built anew would lose the focus. */}
      <PaymentProviderItem item={item} />
    </>
  );
});

/** Hands the drop-in's start to the option as soon as there is one. */
const StartRegistration = observer(function StartRegistration({ item }: PaymentProviderAdyenItemProps) {
  const checkout = useCardCheckout();
  const { isStartPaymentMethodSet } = item;
  useEffect(() => {
    if (!checkout?.paymentMethods.length || isStartPaymentMethodSet) return;
    item.setStartPaymentMethod((method) => checkout.start(method));
  }, [checkout, isStartPaymentMethodSet, item]);
  return null;
});
