/*
 * Lists the ways to pay and starts the selected one from the bottom bar. The rows change the
 * selection in the payment store; the button passes no option along but lets the store go to the
 * gate of whichever is selected at that moment. Options outside Adyen come first, as plain rows,
 * and the Adyen ones follow in rows that also hold their drop-in.
 */
import { useFocusEffect, useNavigation } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { askToLeave } from './PaymentStack';
import { PaymentProviderAdyenItem } from './PaymentProviderAdyenItem';
import { PaymentProviderItem } from './PaymentProviderItem';
import { withPayment } from './withPayment';

export const PaymentProvidersScreen = withPayment(
  observer(function PaymentProvidersScreen() {
    const { paymentStore } = useStores();
    // Its `isFocused` is handed to the store as a function, so the store can ask at any later
    // moment whether this screen still has the focus, instead of getting the value at the time of
    // the press.
    const navigation = useNavigation();
    // `isAwaitingDropIn` turns the button into its loading state, as the start of a drop-in is
    // registered only once its session has arrived.
    const { nonAdyenPaymentOptions, adyenPaymentOptions, isAwaitingDropIn } = paymentStore.paymentOptions;
    useBlockHardwareBack(askToLeave);
    // Does nothing on focus; the inner function is the cleanup that runs on blur or unmount. It
    // reads `paymentOptions` only then, so it stops the waiting of the options that are current at
    // that time.
    useFocusEffect(useCallback(() => () => paymentStore.paymentOptions.stopAwaitingDropIn(), [paymentStore]));
    return (
      <View style={{ flex: 1 }}>
        <ScrollView role="radiogroup" contentContainerStyle={{ paddingHorizontal: 16, paddingVertical: 24, gap: 12 }}>
          {nonAdyenPaymentOptions.map((option) => (
            <PaymentProviderItem key={option.id} item={option} />
          ))}
          {adyenPaymentOptions.map((option) => (
            <PaymentProviderAdyenItem key={option.id} item={option} />
          ))}
        </ScrollView>
        <BottomBar>
          <Button
            title={t('paymentProviders:nextButton.title')}
            loadingState={isAwaitingDropIn ? LoadingState.LOADING : LoadingState.DONE}
            style={{ flex: 1 }}
            onPress={() => void paymentStore.goToSelectedPaymentGate(navigation.isFocused)}
          />
        </BottomBar>
      </View>
    );
  }),
);
