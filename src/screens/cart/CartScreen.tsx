import { useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { SectionList, View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import type { Order } from '@/stores/cart/Order';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { CartBillSummarySection } from './CartBillSummarySection';
import { CartBottomBar } from './CartBottomBar';
import { CartDeliverySection } from './CartDeliverySection';
import { CartItem } from './CartItem';
import { CartItemOptionsBottomSheet } from './CartItemOptionsBottomSheet';
import { CartPromoCodeSection } from './CartPromoCodeSection';
import { CartSectionHeader } from './CartSectionHeader';
import { CrossSellPropositionsList } from './CrossSellPropositionsList';
import { renderCartScroll } from './renderCartScroll';
import { type CartSection, useCartScreenData } from './useCartScreenData';

const beside = { marginHorizontal: 16 } as const;

export const CartScreen = observer(function CartScreen() {
  const { cartStore, editorStore, services } = useStores();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const [barHeight, setBarHeight] = useState(0);
  const { fullScreenLoadingState, sections } = useCartScreenData(isRefreshing);
  const sheet = useRef<DataBottomSheetHandle<Order>>(null);
  const showOptions = useCallback((order: Order) => sheet.current?.presentWithData(order), []);
  const isFetching = cartStore.fetchCartLoadingState === LoadingState.LOADING;

  const fetch = useCallback(async () => {
    if (cartStore.fetchCartLoadingState !== LoadingState.LOADING) await cartStore.fetchCart();
  }, [cartStore]);
  useEffect(() => void fetch(), [fetch]);
  useFocusEffect(useCallback(() => services.analytics.openCart(), [services]));

  const refresh = async () => {
    setIsRefreshing(true);
    await fetch();
    setIsRefreshing(false);
  };
  const tryAgain = () => {
    cartStore.resetLoadingStates();
    editorStore.setOpenProjectLoadingState(LoadingState.DONE);
    editorStore.setOpenProjectPropositionLoadingState(LoadingState.DONE);
    void fetch();
  };

  return (
    <LoadingStateSwitcher loadingState={fullScreenLoadingState} shouldRenderChildren tryAgainCallback={tryAgain}>
      <View style={{ flex: 1 }}>
        <SectionList<Order, CartSection>
          sections={sections}
          keyExtractor={({ id }) => String(id)}
          renderItem={({ item }) => <CartItem order={item} onPressMoreButton={showOptions} style={beside} />}
          renderSectionHeader={renderHeader}
          ItemSeparatorComponent={Gap}
          stickySectionHeadersEnabled={false}
          initialNumToRender={4}
          maxToRenderPerBatch={3}
          windowSize={7}
          ListEmptyComponent={isFetching ? null : CartEmptyList}
          contentContainerStyle={{ flexGrow: 1, paddingBottom: 24 }}
          renderScrollComponent={(props) => renderCartScroll(props, barHeight)}
          refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} />}
        />
        <CartBottomBar onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)} />
      </View>
      <DataBottomSheet<Order>
        ref={sheet}
        title={({ name }) => name}
        renderContent={(order) => <CartItemOptionsBottomSheet order={order} dismiss={() => sheet.current?.dismiss()} />}
      />
    </LoadingStateSwitcher>
  );
});

/** The gaps belong to the header, since a section may hold nothing else. */
const renderHeader = ({ section }: { section: CartSection }) => (
  <View style={{ paddingTop: 24, paddingBottom: section.data.length ? 16 : 0 }}>
    <SectionHeader {...section} />
  </View>
);

function SectionHeader({ type, title }: CartSection) {
  switch (type) {
    case 'delivery':
      return <CartDeliverySection style={beside} />;
    case 'crossSell':
      return <CrossSellPropositionsList title={title} />;
    case 'promoCode':
      return <CartPromoCodeSection />;
    case 'billSummary':
      return <CartBillSummarySection style={beside} />;
    default:
      return <CartSectionHeader title={title} style={beside} />;
  }
}

const Gap = () => <View style={{ height: 16 }} />;

const CartEmptyList = () => (
  <View style={{ flex: 1, justifyContent: 'center', padding: 24 }}>
    <CircleWithIcon
      icon="icon_empty_cart"
      title={t('cart:emptyList.title')}
      subtitle={t('cart:emptyList.description')}
    />
  </View>
);
