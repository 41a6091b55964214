/*
 * Puts the cart together as one long list with a bar below it. A hook turns the stores into
 * sections, which are flattened into rows of section headers and orders, and a row's shape decides
 * how it is drawn. The cart is fetched on mount, on a pull and on a retry, all through one guarded
 * function; coming into focus reports the visit and asks for the exclusion message. The options of
 * an order open in a sheet that is driven through a ref.
 */
import { useFocusEffect } from 'expo-router';
import { useIsFocused } from 'expo-router/react-navigation';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import type { Order } from '@/stores/cart/Order';
import { useStores } from '@/stores/useStores';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { LongList } from '@/ui/components/displays/LongList';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { CircleWithIcon } from '@/ui/components/pictures/CircleWithIcon';
import { DataBottomSheet, type DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CartBillSummarySection } from './CartBillSummarySection';
import { CartBottomBar } from './CartBottomBar';
import { CartDeliverySection } from './CartDeliverySection';
import { CartItem } from './CartItem';
import { CartItemOptionsBottomSheet } from './CartItemOptionsBottomSheet';
import { CartPromoCodeSection } from './CartPromoCodeSection';
import { CartSectionHeader } from './CartSectionHeader';
import { CrossSellPropositionsList } from './CrossSellPropositionsList';
import { type CartSection, useCartScreenData } from './useCartScreenData';

/**
 * For the sections that take their side margins from outside; the promo code section sets its own.
 */
const beside = { marginHorizontal: 16 } as const;

export const CartScreen = observer(function CartScreen() {
  const { cartStore, editorStore, services } = useStores();
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Measured when the bar is laid out and handed to the list, since the bar's height varies with
  // the message or link above its button.
  const [barHeight, setBarHeight] = useState(0);
  const { fullScreenLoadingState, sections } = useCartScreenData(isRefreshing);
  const sheet = useRef<DataBottomSheetHandle<Order>>(null);
  // Goes through the ref and depends on nothing, so it keeps its identity, and renderRow with it.
  const showOptions = useCallback((order: Order) => sheet.current?.presentWithData(order), []);
  // Each section is followed by its own data. A section with two orders and then one with none
  // become four rows: header, order, order, header.
  const rows = useMemo(() => sections.flatMap((section) => [section, ...section.data]), [sections]);
  // A section is recognized by having a type property, here and in getKey, so an Order must not
  // gain one or it would be drawn as a header.
  const renderRow = useCallback(
    (row: CartSection | Order) =>
      'type' in row ? (
        <View style={{ paddingTop: 24 }}>
          <SectionHeader {...row} />
        </View>
      ) : (
        <CartItem order={row} onPressMoreButton={showOptions} style={{ marginTop: 16, marginHorizontal: 16 }} />
      ),
    [showOptions],
  );
  const isFocused = useIsFocused();
  // Passed to the list as a string, the form getKey gives an order. It is held back while the
  // screen isn't focused, so an order isn't marked as seen behind another screen. The check is
  // against null, so an id of 0 would count too.
  const { newOrderId } = cartStore;
  const markAsSeen = useCallback(() => cartStore.markNewOrderAsSeen(), [cartStore]);
  // Keeps the empty-cart picture away while orders may still arrive.
  const isFetching = cartStore.fetchCartLoadingState === LoadingState.LOADING;

  // A fetch that is already running isn't started again. The call then returns at once without
  // waiting for it, so a pull during a fetch ends its indicator early.
  const fetch = useCallback(async () => {
    if (cartStore.fetchCartLoadingState !== LoadingState.LOADING) await cartStore.fetchCart();
  }, [cartStore]);
  // An effect may return nothing but a cleanup function, so void drops the promise.
  useEffect(() => void fetch(), [fetch]);
  useFocusEffect(
    useCallback(() => {
      services.analytics.openCart();
      // Asked for on each focus until it has loaded; once the state is DONE, coming back doesn't
      // repeat the request.
      if (cartStore.cartExclusionsLoadingState !== LoadingState.DONE) void cartStore.fetchCartExclusionMessage();
    }, [cartStore, services]),
  );

  const refresh = async () => {
    setIsRefreshing(true);
    await fetch();
    setIsRefreshing(false);
  };
  // The states are reset before fetching, as fetch reads the cart's state right away and does
  // nothing if it is LOADING. The two states for opening a project live in the editor store and
  // are set separately.
  const tryAgain = () => {
    cartStore.resetLoadingStates();
    editorStore.setOpenProjectLoadingState(LoadingState.DONE);
    editorStore.setOpenProjectPropositionLoadingState(LoadingState.DONE);
    void fetch();
  };

  return (
    <LoadingStateSwitcher loadingState={fullScreenLoadingState} shouldRenderChildren tryAgainCallback={tryAgain}>
      <View style={{ flex: 1 }}>
        <LongList
          data={rows}
          keyExtractor={getKey}
          renderItem={renderRow}
          empty={isFetching ? null : <CartEmptyList />}
          contentContainerStyle={{ flexGrow: 1, paddingBottom: 24 }}
          shownKey={isFocused && newOrderId !== null ? String(newOrderId) : undefined}
          onShown={markAsSeen}
          barHeight={barHeight}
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

/**
 * Sections are keyed by type, so a type may occur once in the list; orders are keyed by id.
 */
const getKey = (row: CartSection | Order) => ('type' in row ? row.type : String(row.id));

/**
 * Sections with a component of their own mostly ignore the title; just the cross-selling list
 * takes it. Any other type falls through to a plain heading, with its orders as the rows after it.
 */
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

/**
 * Fills the height and centers itself, which works because the list's content container has
 * flexGrow set to 1.
 */
const CartEmptyList = () => (
  <View style={{ flex: 1, justifyContent: 'center', padding: 24 }}>
    <CircleWithIcon
      icon="icon_empty_cart"
      iconBackgroundColor={useTheme().color.gray[100]}
      circleSize={156}
      title={t('cart:emptyList.title')}
      subtitle={t('cart:emptyList.description')}
    />
  </View>
);
