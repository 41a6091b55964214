/*
 * Asks the customer what to do when the express day is lost and carries out the answer. The
 * behaviour reported by the store decides between two layouts: a new date with both choices, or
 * giving up express delivery as the only one. Either action first goes to the express delivery
 * store, and only its success leads on to checkout. The loading states of these steps are joined
 * in one switcher around the content.
 */
import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback } from 'react';
import { ScrollView, View } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { DeliveryProviderUtil } from '@/services/config/DeliveryProviderUtil';
import { ExpressDeliveryBehavior } from '@/stores/payment/ExpressDelivery';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useCheckout } from './useCheckout';
import { useLeavePayment } from './useLeavePayment';
import { withPayment } from './withPayment';

/** The promised day can't be kept: another express day, or the ordinary delivery. */
export const ExpressDeliveryActionScreen = withPayment(
  observer(function ExpressDeliveryActionScreen() {
    const { paymentStore, regionStore } = useStores();
    const { expressDelivery } = paymentStore;
    const { color, text } = useTheme();
    const leave = useLeavePayment();
    const checkOut = useCheckout();
    useBlockHardwareBack();
    // Its progress would lie over the cart, to which a message may lead from here.
    useFocusEffect(
      useCallback(() => () => paymentStore.setExpressDeliveryCheckoutLoadingState(LoadingState.DONE), [paymentStore]),
    );
    // Any behaviour other than CHANGE_DATE is treated as resignation, with its message and a
    // single button.
    const canChangeDate = expressDelivery.getExpressDeliveryBehavior() === ExpressDeliveryBehavior.CHANGE_DATE;
    // False when the date can't be changed, so a date left in the store isn't shown. An empty
    // result is turned into `undefined` further down as well, which leaves out the second
    // subtitle.
    const newDate =
      canChangeDate &&
      DeliveryProviderUtil.formatDeliveryDate(expressDelivery.newExpressDeliveryDate, regionStore.activeRegion);

    // Resigning can end in three ways. Success goes on to checkout. A refusal that leaves the
    // state at DONE goes to the purchases, while any other state stays here for the switcher to
    // show.
    const resign = async () => {
      if (await expressDelivery.resignExpressDelivery()) await checkOut();
      // The shop has said why it refuses. Nothing else can be decided here; the order waits among the purchases.
      else if (expressDelivery.actionLoadingState === LoadingState.DONE) leave('/purchases');
    };
    // Checkout waits for the new date to be accepted. After a refusal the screen stays, unlike
    // after a refused resignation, since the customer can still press the other button.
    const changeDate = async () => {
      if (await expressDelivery.changeExpressDeliveryDate()) await checkOut();
    };
    // Names the outlined button when both choices are open, and the main one when resigning is all
    // that is left.
    const resignationTitle = t('deliveryExpress:resignationButton.title');

    // The three states cover the customer's decision, the checkout after it and the payment
    // options. Trying again after an error doesn't repeat the request but leaves for the
    // purchases.
    return (
      <LoadingStateSwitcher
        loadingState={LoadingStateUtil.getCombinedState([
          expressDelivery.actionLoadingState,
          paymentStore.checkoutLoadingState,
          paymentStore.fetchPaymentOptionsLoadingState,
        ])}
        shouldRenderChildren
        errorMessage={t('deliveryExpress:action.errorMessage.text')}
        tryAgainCallback={() => leave('/purchases')}
      >
        <View style={{ flex: 1, backgroundColor: color.white }}>
          <ScrollView
            alwaysBounceVertical={false}
            contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', padding: 24 }}
          >
            <CircleWithIcon
              icon="icon_delivery_express_big"
              title={t('deliveryExpress:title.text')}
              subtitle={t(`deliveryExpress:${canChangeDate ? 'change' : 'resignation'}Message.text`)}
              secondSubtitle={newDate || undefined}
              secondSubtitleStyle={[text.bodyBold, { textAlign: 'center' }]}
            />
          </ScrollView>
          <BottomBar>
            {canChangeDate ? (
              <Button
                type="outline"
                title={resignationTitle}
                numberOfLines={2}
                style={{ width: 'auto', flexShrink: 1, paddingHorizontal: 20 }}
                onPress={() => void resign()}
              />
            ) : null}
            <Button
              title={canChangeDate ? t('deliveryExpress:confirmationButton.title') : resignationTitle}
              style={{ width: 'auto', flexGrow: 1 }}
              onPress={() => void (canChangeDate ? changeDate() : resign())}
            />
          </BottomBar>
        </View>
      </LoadingStateSwitcher>
    );
  }),
);
