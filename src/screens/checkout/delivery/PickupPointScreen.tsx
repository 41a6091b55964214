/*
 * Lets the customer choose a pickup point, plus an alternative one where the provider requires it,
 * and sends the choice to the shop together with the recipient. The points are picked on another
 * route, which writes them into the pickup details of the delivery store; here they are only read
 * back. A press runs submit, then save, then the step that follows, and save stops in between if
 * the delivery fails or the points have changed. Without a provider or the personal data the
 * screen leads back to the ways of delivery.
 */
import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { t } from '@/i18n/t';
import { haptics } from '@/platform/haptics';
import { router } from '@/platform/router';
import { useTask } from '@/screens/account/useTask';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { PickerField } from '@/ui/components/inputs/PickerField';
import { GrayIcon } from '@/ui/components/pictures/GrayIcon';
import { moveFocus } from '@/ui/components/touch/moveFocus';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useDeliveryFailure } from './useDeliveryFailure';
import { useEarlierSteps } from './useEarlierSteps';
import { useStepAfterDelivery } from './useStepAfterDelivery';

/**
 * Both fields share these, and the icon element is made once instead of at each render.
 */
const look = { hideCheckMark: true, rightIcon: <GrayIcon source="icon_chevron_down" size={24} /> };

/** Where the parcel waits. */
export const PickupPointScreen = observer(function PickupPointScreen() {
  const { cartStore, deliveryStore, services } = useStores();
  const { gray } = useTheme().color;
  const { pickupPointDetails: details, updateDeliverLoadingState } = deliveryStore;
  // These are the values of one render. save keeps the points it was started with and compares
  // them with the store after the request.
  const { provider, chosenPoint, chosenAlternativePoint, isPersonalDataProvided } = details;
  const needsAlternative = provider?.isAlternativePointRequired ?? false;
  // The alternative is asked for only once there is a point.
  const [asked, setAsked] = useState({ point: false, alternative: false });
  const pointField = useRef<View>(null);
  const alternativeField = useRef<View>(null);
  const failure = useDeliveryFailure();
  const goOn = useStepAfterDelivery();
  const run = useTask();
  useEarlierSteps(provider !== null && isPersonalDataProvided);
  // The callback must stay the same between renders, or the effect would run again while the
  // screen has focus and report one visit several times.
  useFocusEffect(useCallback(() => services.analytics.openDeliveryPickup(), [services]));

  const save = async () => {
    const { firstName, lastName, phoneNumber: phone } = details;
    const recipient = { firstName, lastName, phone };
    // Comes before the request, so it happens even if the delivery then fails.
    details.savePickupPointToStorage();
    // No message is needed here: useDeliveryFailure reads the loading state of the store and shows
    // the failure around the form.
    if (!(await deliveryStore.updateDelivery(recipient))) return;
    // Another point may have been chosen meanwhile.
    if (details.chosenPoint !== chosenPoint || details.chosenAlternativePoint !== chosenAlternativePoint) return;
    goOn(recipient);
  };
  const submit = () => {
    // With no point yet, a press gives { point: true, alternative: false }. Once a point is
    // chosen, the second field therefore shows no error until the next press.
    setAsked({ point: true, alternative: chosenPoint !== null });
    if (chosenPoint && (chosenAlternativePoint || !needsAlternative)) {
      run(save);
      return;
    }
    haptics.error();
    // Once it says what it lacks.
    setTimeout(() => moveFocus((chosenPoint ? alternativeField : pointField).current), 0);
  };

  // Each field shows it only while it has been asked for and is still empty, so a choice takes the
  // message away without another press.
  const missing = t('pickupPoint:pickPoint.errorMessage.empty');
  return (
    <LoadingStateSwitcher {...failure} shouldRenderChildren>
      <View style={{ flex: 1 }}>
        <ScrollView alwaysBounceVertical={false} contentContainerStyle={{ padding: 16, paddingTop: 24, gap: 8 }}>
          <PickerField
            {...look}
            ref={pointField}
            placeholder={t('pickupPoint:pickPoint.placeholder')}
            value={chosenPoint?.title ?? ''}
            errorMessage={asked.point && !chosenPoint ? missing : undefined}
            onPress={() => router.navigate('/cart/pickup-point/select-point')}
          />
          {needsAlternative ? (
            <>
              <View style={{ height: 1, marginBottom: 16, backgroundColor: gray[200] }} />
              <PickerField
                {...look}
                ref={alternativeField}
                placeholder={t('pickupPoint:alternativePickPoint.placeholder')}
                value={chosenAlternativePoint?.title ?? ''}
                errorMessage={asked.alternative && chosenPoint && !chosenAlternativePoint ? missing : undefined}
                disabled={!chosenPoint}
                onPress={() => router.navigate('/cart/pickup-point/select-point?isAlternative=true')}
              />
            </>
          ) : null}
        </ScrollView>
        <BottomBar>
          <Button
            title={
              cartStore.areOnlyWebOrdersSelected
                ? t('pickupPoint:goToSummaryButton.title')
                : t('pickupPoint:sendButton.title')
            }
            loadingState={updateDeliverLoadingState}
            style={{ flex: 1 }}
            onPress={submit}
          />
        </BottomBar>
      </View>
    </LoadingStateSwitcher>
  );
});
