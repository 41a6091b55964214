/*
 * Draws one payment option as a radio button and makes it the selected one when pressed. The
 * selection lives in the payment store and not in the row, so a change there updates the old and
 * the new row through the observer. PaymentProviderAdyenItem uses the same row for options that
 * are paid in the drop-in.
 */
import { observer } from 'mobx-react-lite';
import Animated from 'react-native-reanimated';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import type { PaymentOption } from '@/stores/payment/types';
import { useStores } from '@/stores/useStores';
import { useAnimatedSelectionStyle } from '@/ui/components/controls/useAnimatedSelectionStyle';
import { CustomImage } from '@/ui/components/pictures/CustomImage';
import { BodyBold } from '@/ui/components/text/Typography';
import { Touchable } from '@/ui/components/touch/Touchable';
import { useTheme } from '@/ui/theme/ThemeProvider';

const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.PAYMENT];

export const PaymentProviderItem = observer(function PaymentProviderItem({ item }: { item: PaymentOption }) {
  const { paymentStore, services } = useStores();
  const { radius } = useTheme();
  const { paymentOptions } = paymentStore;
  // Compared by id and not by object, so a different object for the same option still counts as
  // selected. With nothing selected the left side is undefined and no row is marked.
  const isSelected = paymentOptions.selectedPaymentOption?.id === item.id;
  const selection = useAnimatedSelectionStyle(isSelected);

  // A press on the row that is already selected takes the same path, with an event and another
  // call to the store.
  const select = () => {
    // The payment that is being started is for the option chosen before.
    if (paymentStore.isStarting) return;
    // Logged here and not in the store, so only presses are counted. useAdyenPayment calls
    // `changeSelectedPaymentOption` by itself to renew a session, and that is no choice of the
    // shopper.
    services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Payment option changed', {
      paymentOptionId: item.id,
      paymentOptionName: item.name,
      paymentOptionType: item.type,
      paymentOptionIsAdyen: item.isAdyenPayment,
    });
    void paymentOptions.changeSelectedPaymentOption(item);
  };

  return (
    <Touchable
      accessibilityLabel={item.name}
      role="radio"
      aria-checked={isSelected}
      pressedOpacity={0.9}
      onPress={select}
    >
      <Animated.View
        style={[
          { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 88, paddingVertical: 8 },
          { paddingHorizontal: 16, borderWidth: 1.5, borderRadius: radius[2] },
          selection,
        ]}
      >
        {item.icon ? (
          <CustomImage source={{ uri: item.icon.src }} contentFit="contain" style={{ width: 72, height: 72 }} />
        ) : null}
        <BodyBold style={{ flex: 1 }}>{item.name}</BodyBold>
      </Animated.View>
    </Touchable>
  );
});
