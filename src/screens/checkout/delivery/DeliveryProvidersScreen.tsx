import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { FlatList, View } from 'react-native';
import { LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { BodyBold } from '@/ui/components/text/Typography';
import { DeliveryProviderItem } from './DeliveryProviderItem';

/** The first step of the checkout. The photos are sent meanwhile, as long as this screen is open. */
export const DeliveryProvidersScreen = observer(function DeliveryProvidersScreen() {
  const { cartStore, deliveryStore, uploadStore, services } = useStores();
  const { providers, selectedProvider, getDeliveryProvidersLoadingState } = deliveryStore;
  const isCartHere = cartStore.id !== 0;
  const isNothingSelected = isCartHere && !cartStore.isAnyOrderSelected;

  const fetch = useCallback(async () => {
    // After a reload. The delivery is sent together with what is selected in the cart.
    if (!cartStore.id) await cartStore.fetchCart();
    await deliveryStore.fetchDeliveryProviders();
  }, [cartStore, deliveryStore]);
  useEffect(() => void fetch(), [fetch]);
  useEffect(() => {
    if (!isCartHere) return undefined;
    // The screen of the upload tells of failures.
    void uploadStore.startForegroundUpload();
    return () => uploadStore.endForegroundUpload();
  }, [isCartHere, uploadStore]);
  useFocusEffect(useCallback(() => services.analytics.openDeliveryProviders(), [services]));
  useFocusEffect(
    useCallback(() => {
      // The browser's back button leads here from a cart that is ordered.
      if (isNothingSelected) router.dismissTo('/cart');
    }, [isNothingSelected]),
  );

  return (
    <LoadingStateSwitcher
      loadingState={
        isCartHere
          ? getDeliveryProvidersLoadingState
          : LoadingStateUtil.getCombinedState([cartStore.fetchCartLoadingState, getDeliveryProvidersLoadingState])
      }
      tryAgainCallback={() => void fetch()}
    >
      <View style={{ flex: 1 }}>
        <FlatList
          role="radiogroup"
          data={providers}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item, index }) => <DeliveryProviderItem provider={item} index={index} />}
          ListHeaderComponent={<BodyBold role="heading">{t('deliveryProviders:listHeader.text')}</BodyBold>}
          contentContainerStyle={{ padding: 16, paddingTop: 24, gap: 16 }}
        />
        <BottomBar>
          <Button
            title={t('deliveryProviders:nextButton.title')}
            style={{ flex: 1 }}
            onPress={() =>
              router.navigate(selectedProvider?.isPickupPoint ? '/cart/pickup-delivery-data' : '/cart/delivery-address')
            }
          />
        </BottomBar>
      </View>
    </LoadingStateSwitcher>
  );
});
