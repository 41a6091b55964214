import { observer } from 'mobx-react-lite';
import { ScrollView, View } from 'react-native';
import { LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { ExpressDeliveryBehavior } from '@/stores/payment/ExpressDelivery';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { useBlockHardwareBack } from '@/ui/navigation/useBlockHardwareBack';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useLeavePayment } from './useLeavePayment';
import { withPayment } from './withPayment';

/** The promised day can't be kept: another express day, or the ordinary delivery. */
export const ExpressDeliveryActionScreen = withPayment(
  observer(function ExpressDeliveryActionScreen() {
    const { paymentStore } = useStores();
    const { expressDelivery } = paymentStore;
    const { white } = useTheme().color;
    const leave = useLeavePayment();
    useBlockHardwareBack();
    const canChangeDate = expressDelivery.getExpressDeliveryBehavior() === ExpressDeliveryBehavior.CHANGE_DATE;

    const checkOutAfter = async (decision: PromiseLike<boolean>) => {
      if (await decision) void paymentStore.checkout();
    };
    const resign = () => void checkOutAfter(expressDelivery.resignExpressDelivery());
    const changeDate = () => void checkOutAfter(expressDelivery.changeExpressDeliveryDate());
    const resignationTitle = t('deliveryExpress:resignationButton.title');

    return (
      <LoadingStateSwitcher
        loadingState={LoadingStateUtil.getCombinedState([
          expressDelivery.actionLoadingState,
          paymentStore.checkoutLoadingState,
          paymentStore.fetchPaymentOptionsLoadingState,
        ])}
        shouldRenderChildren
        errorMessage={t('deliveryExpress:action.errorMessage.text')}
        tryAgainCallback={() => {
          paymentStore.clearCheckoutLoadingState();
          leave('/');
        }}
      >
        <View style={{ flex: 1, backgroundColor: white }}>
          <ScrollView
            alwaysBounceVertical={false}
            contentContainerStyle={{ flexGrow: 1, justifyContent: 'center', padding: 24 }}
          >
            <CircleWithIcon
              icon="icon_delivery_express_big"
              title={t('deliveryExpress:title.text')}
              subtitle={t(`deliveryExpress:${canChangeDate ? 'change' : 'resignation'}Message.text`)}
            />
          </ScrollView>
          <BottomBar>
            {canChangeDate ? (
              <Button type="outline" title={resignationTitle} style={{ width: 'auto' }} onPress={resign} />
            ) : null}
            <Button
              title={canChangeDate ? t('deliveryExpress:confirmationButton.title') : resignationTitle}
              style={{ flex: 1 }}
              onPress={canChangeDate ? changeDate : resign}
            />
          </BottomBar>
        </View>
      </LoadingStateSwitcher>
    );
  }),
);
