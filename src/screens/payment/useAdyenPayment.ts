import { useMemo } from 'react';
import { waitWithPatience } from '@/common/waitWithPatience';
import { t } from '@/i18n/t';
import type { CardDropIn, CardError, CardResult, CardSession } from '@/platform/cardDropIn';
import { toast } from '@/platform/toast';
import { Env } from '@/services/config/Env';
import { log } from '@/services/errorTracking/log';
import type { AdyenPaymentOption } from '@/stores/payment/AdyenPaymentOption';
import { useStores } from '@/stores/useStores';
import { isPaidAtShop } from './isPaidAtShop';
import { useLeavePayment } from './useLeavePayment';

const AdyenPaymentResultCode = { AUTHORISED: 'Authorised', REFUSED: 'Refused', CANCELLED: 'Cancelled' } as const;

type ToastKey = 'paymentRefusedErrorToast' | 'unknownPaymentErrorToast' | 'paymentCancelledErrorToast';

const showError = (key: ToastKey) => toast.show({ type: 'error', text1: t(`paymentProviders:${key}.text`) });

const networks = { allowedAuthMethods: ['CRYPTOGRAM_3DS', 'PAN_ONLY'], allowedCardNetworks: ['MASTERCARD', 'VISA'] };

/** What the card vendor's drop-in needs for one option, and what becomes of its result. */
export function useAdyenPayment(option: AdyenPaymentOption) {
  const { paymentStore, purchasesStore, services } = useStores();
  const leavePayment = useLeavePayment();
  const { adyenEnvironment = 'test', clientKey = '', paymentMethod, session } = option.config;
  const configuration = paymentMethod?.configuration;

  // Each new record sets the drop-in up anew, also in the middle of a payment.
  const getConfig = useMemo(
    () => ({
      environment: adyenEnvironment,
      clientKey,
      returnUrl: `${Env.FLAVOR}:///payment/providers`,
      locale: session?.shopperLocale ?? '',
      countryCode: session?.countryCode ?? '',
      amount: session?.amount ?? { value: 0, currency: '' },
      dropin: { skipListWhenSinglePaymentMethod: true, showPreselectedStoredPaymentMethod: false },
      ...(session &&
        configuration && {
          applepay: { merchantID: configuration.merchantId, merchantName: configuration.merchantName },
          googlepay: { merchantAccount: session.merchantAccount, environment: adyenEnvironment, ...networks },
        }),
      card: { showStorePaymentField: false },
    }),
    [adyenEnvironment, clientKey, configuration, session],
  );
  const { id, sessionData } = session ?? { id: '', sessionData: '' };
  const getSession = useMemo((): CardSession => ({ id, sessionData }), [id, sessionData]);

  const callbacks = useMemo(() => {
    const { paymentOptions } = option;
    /** A session is good for one attempt. */
    const renewSession = () => {
      const { isSessionUsed, isSessionRenewed } = option;
      // Sessions that fail by themselves would follow each other for ever.
      if (paymentStore.paymentOptions !== paymentOptions || (!isSessionUsed && isSessionRenewed)) return;
      void paymentStore.paymentOptions.changeSelectedPaymentOption(option);
      if (!isSessionUsed) option.markSessionAsRenewed();
    };

    /** The card vendor refuses an order also because it was paid in another tab: then its screens lead on. */
    const showFailure = async (key: ToastKey) => {
      await waitWithPatience(purchasesStore.fetchPurchasedCarts());
      if (!paymentOptions.isGivenUp && !isPaidAtShop({ paymentStore, purchasesStore })) showError(key);
    };

    const onPaymentComplete = ({ resultCode }: CardResult, dropIn: CardDropIn): void => {
      const { AUTHORISED, REFUSED, CANCELLED } = AdyenPaymentResultCode;
      if (resultCode === AUTHORISED) {
        dropIn.hide(true);
        paymentOptions.confirm();
      } else if (resultCode === REFUSED || resultCode === CANCELLED) {
        dropIn.hide(false);
        if (resultCode === REFUSED) void showFailure('paymentRefusedErrorToast');
        else showError('paymentCancelledErrorToast');
        renewSession();
      } else if (option.cartId === paymentStore.cartId) {
        // The drop-in says that the bank is still working. Here every way to pay would take the money once more, also
        // for somebody who left this payment for later and has begun another one for the same order.
        leavePayment('/purchases');
      }
    };

    const onPaymentError = (error: CardError, dropIn: CardDropIn): void => {
      dropIn.hide(false);
      log.d('Adyen error', error.errorCode, error.message);
      renewSession();
      if (error.errorCode === 'canceledByShopper') {
        showError('paymentCancelledErrorToast');
        return;
      }
      void showFailure('unknownPaymentErrorToast');
      services.errorTracking.logError(new Error('adyen checkout error'), { ...error });
    };
    return { onPaymentComplete, onPaymentError };
  }, [option, paymentStore, purchasesStore, services, leavePayment]);

  return { getConfig, getSession, ...callbacks };
}
