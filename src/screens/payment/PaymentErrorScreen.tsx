/*
 * Shows one of three things, depending on what the shop says about the order: a spinner while the
 * answer is due or when the order is paid, a message when the shop could not be asked, or the
 * failed payment with a button to pay again. The shop is asked when the screen opens, at a press
 * on the retry button and whenever the app becomes active while the screen has the focus. The
 * answers reach the screen in two ways: the outcome of the request is kept in local state, while
 * the paid state is read from the observed stores.
 */
import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { appState } from '@/platform/appState';
import { useStores } from '@/stores/useStores';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';
import { FullScreenLoadingProgress } from '@/ui/components/displays/FullScreenLoadingProgress';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { payCart } from './payCart';
import { isPaidAtShop } from './isPaidAtShop';
import { useLeavePayment } from './useLeavePayment';
import { withPayment } from './withPayment';

/** Says that a payment failed once the shop has been asked: it may have the money all the same. */
export const PaymentErrorScreen = withPayment(
  observer(function PaymentErrorScreen() {
    const stores = useStores();
    const { paymentStore, purchasesStore } = stores;
    const { color } = useTheme();
    const leave = useLeavePayment();
    // Starts as loading, so that the first render does not claim a failure before the effect below
    // has asked.
    const [shopsAnswer, setShopsAnswer] = useState<LoadingState>(LoadingState.LOADING);
    // Read from the stores on each render and not from the local state, so an order that any other
    // request finds to be paid changes this screen too.
    const isPaid = isPaidAtShop(stores);
    useBlockHardwareBack();
    // The loud way to ask: it brings the spinner back and then keeps the outcome, errors included.
    // The callback stays the same for the same store, otherwise the effect that calls it would run
    // after every render and ask without end.
    const askShop = useCallback(async () => {
      setShopsAnswer(LoadingState.LOADING);
      setShopsAnswer(await purchasesStore.askForPurchasedCarts());
    }, [purchasesStore]);
    useEffect(() => void askShop(), [askShop]);
    // Whoever has left the payment's pages open in the browser may still have paid there. Nothing covers the buttons
    // meanwhile. A gate above this screen sees for itself how its payment ends.
    useFocusEffect(
      useCallback(() => {
        // The quiet way to ask, which never sets the loading state. A failed request leaves the
        // screen as it was, while a successful one also clears an earlier error: from
        // NO_CONNECTION the state goes to DONE and the failure message appears.
        const askAgain = async () => {
          if (await purchasesStore.fetchPurchasedCarts()) setShopsAnswer(LoadingState.DONE);
        };
        // Subscribed only while the screen has the focus. Losing it or unmounting runs the
        // cleanup, without which a screen out of sight would go on asking.
        const listener = appState.addListener((state) => {
          if (state === 'active') void askAgain();
        });
        return () => listener.remove();
      }, [purchasesStore]),
    );

    // `isPaid` comes first, so a paid order gets neither an error nor a button to pay again, even
    // if the last request failed. The spinner then stays until the app leads on from here.
    if (isPaid || shopsAnswer === LoadingState.LOADING) return <FullScreenLoadingProgress />;
    // Without an answer the order may already be paid, so this branch offers only to ask again or
    // to leave, not to pay.
    if (LoadingStateUtil.isError(shopsAnswer)) {
      const isOffline = shopsAnswer === LoadingState.NO_CONNECTION;
      return (
        <ErrorScreenLayout
          icon={isOffline ? 'icon_lost_connection' : 'icon_warning_big'}
          title={t(isOffline ? 'common:defaultNoInternetTitle.text' : 'common:defaultErrorTitle.text')}
          subtitle={t('paymentDelayConfirmation:description.text')}
          backButtonTitle={t('common:defaultErrorButton.title')}
          onBackButtonPress={() => void askShop()}
          confirmationButtonTitle={t('paymentError:offerButton.title')}
          onConfirmationButtonPress={() => leave('/')}
        />
      );
    }
    // Reached only when the shop has answered and the order is unpaid. Pressing to pay again runs
    // payCart, which sets the express delivery state to LOADING; the combined state then covers
    // the buttons while that work lasts.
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
          onBackButtonPress={() => void payCart(stores)}
          confirmationButtonTitle={t('paymentError:offerButton.title')}
          onConfirmationButtonPress={() => leave('/')}
        />
      </LoadingStateSwitcher>
    );
  }),
);
