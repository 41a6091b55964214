/*
 * Shows one order, found by the cartId of the route, and lets it be paid if its bottom bar is due.
 * The cart is looked up in the purchases store and never copied, so a fetch just fills the store
 * and the observer renders again. One switcher stands for the loading states of both the purchases
 * and the payment. That is why the screen clears the payment's state when it opens, when it is
 * left and before it tries again.
 */
import { Redirect, useLocalSearchParams, usePathname } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import type { PaymentStore } from '@/stores/payment/PaymentStore';
import type { PurchasedCart } from '@/stores/purchases/PurchasedCart';
import { useStores } from '@/stores/useStores';
import { BottomBar } from '@/ui/components/controls/BottomBar';
import { Button } from '@/ui/components/controls/Button';
import { LoadingStateSwitcher } from '@/ui/components/displays/LoadingStateSwitcher';
import { PullToRefresh } from '@/ui/components/displays/PullToRefresh';
import { CaptionNormal, H2 } from '@/ui/components/text/Typography';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { payCart } from '../payment/payCart';
import { PurchasedCartDetailsFooter } from './PurchasedCartDetailsFooter';
import { PurchasedCartItem } from './PurchasedCartItem';
import {
  PurchasedCartDeliverySection,
  PurchasedCartDeliveryTypeSection,
  PurchasedCartDetailsPaymentSection,
  PurchasedCartInvoiceSection,
} from './PurchasedCartSections';

export const PurchasedCartDetailsScreen = observer(function PurchasedCartDetailsScreen() {
  const { paymentStore, purchasesStore } = useStores();
  const { cartId } = useLocalSearchParams<{ cartId: string }>();
  /** For another screen than those of its payment. This one goes only when that has slid in. */
  const hasLeft = !/^\/(purchases|payment)\//.test(usePathname());
  const [isRefreshing, setIsRefreshing] = useState(false);
  // Undefined until the list is there, for example when the screen is opened straight from a link.
  const cart = purchasesStore.getPurchasedCartById(cartId);
  const isFetched = cart?.isFetchedWithDetails ?? false;

  // Works in up to two steps. Without a cart the list is fetched; the cart that it brings changes
  // this callback, the effect below runs again, and this time the details are fetched.
  const fetch = useCallback(async () => {
    // A list that failed is fetched again even if the cart is known. Its failure counts in the
    // loading state below, and fetching the details alone would leave it standing.
    const isListWanted = !cart || LoadingStateUtil.isError(purchasesStore.fetchPurchasedCartsLoadingState);
    await (isListWanted ? purchasesStore.fetchPurchasedCarts() : cart.fetchPurchasedCartDetails());
  }, [cart, purchasesStore]);

  // A failure of an earlier payment is no news here.
  useEffect(() => paymentStore.clearCheckoutLoadingState(), [paymentStore]);
  useEffect(() => {
    // The path decides: '/purchases/12' and what lies under '/payment/' still belong here, while
    // the bare '/purchases' has no second slash and counts as left. The test for a payment that is
    // opening reads the loading states, so it has to come before they are cleared.
    if (!hasLeft) return;
    // Whoever goes back before the ways to pay are there doesn't want them to open over another screen.
    if (isOpening(paymentStore)) paymentStore.clearPayment();
    // The cart's screens would show a failure as their own.
    paymentStore.clearCheckoutLoadingState();
  }, [hasLeft, paymentStore]);
  // A failed fetch changes neither isFetched nor the callback, so it isn't repeated without end;
  // the user has to try again.
  useEffect(() => {
    // A new list brings new carts, without their details.
    if (!isFetched) void fetch();
  }, [isFetched, fetch]);

  // The switcher shows a failed payment and a failed fetch alike, so both are dealt with. The
  // payment isn't started again: its failure is cleared, and the button is there for another go.
  const tryAgain = () => {
    paymentStore.clearCheckoutLoadingState();
    void fetch();
  };
  // The flag has to last for the whole fetch, because it keeps the switcher from covering the
  // screen below the spinner.
  const refresh = async () => {
    setIsRefreshing(true);
    await fetch();
    setIsRefreshing(false);
  };

  // During a pull to refresh the states are left out, as the spinner already shows the wait. Once
  // it ends they count again, so a failure of that fetch appears then.
  const loadingState = isRefreshing
    ? LoadingState.DONE
    : LoadingStateUtil.getCombinedState([
        paymentStore.expressDeliveryCheckoutLoadingState,
        paymentStore.checkoutLoadingState,
        paymentStore.fetchPaymentOptionsLoadingState,
        cart?.fetchPurchasedCartDetailsLoadingState ?? LoadingState.DONE,
        purchasesStore.fetchPurchasedCartsLoadingState,
      ]);
  // With no cart and nothing that loads or failed, there is no such order, and the list takes
  // over. While the list loads or after it failed, the switcher stays, without children.
  if (!cart && loadingState === LoadingState.DONE) return <Redirect href="/purchases" />;
  return (
    <LoadingStateSwitcher
      loadingState={loadingState}
      shouldRenderChildren={cart !== undefined}
      tryAgainCallback={tryAgain}
    >
      {cart ? (
        <View style={{ flex: 1 }}>
          <ScrollView
            contentContainerStyle={{ flexGrow: 1 }}
            refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} />}
          >
            <Details cart={cart} />
          </ScrollView>
          {cart.shouldShowBottomBar ? <PurchasedCartDetailsBottomBar purchasedCart={cart} /> : null}
        </View>
      ) : null}
    </LoadingStateSwitcher>
  );
});

/**
 * Looks at the two ways to check out and not at the fetch of the payment options.
 */
const isOpening = ({ checkoutLoadingState, expressDeliveryCheckoutLoadingState }: PaymentStore) =>
  [checkoutLoadingState, expressDeliveryCheckoutLoadingState].includes(LoadingState.LOADING);

/**
 * Takes the cart even before its details are there: the status is checked here, and the sections
 * below leave themselves out when their data is missing. The item is disabled because its link
 * would lead to this very screen. The footer scrolls with the content, and flexGrow pushes it to
 * the bottom when the order is short.
 */
const Details = observer(function Details({ cart }: { cart: PurchasedCart }) {
  const { color } = useTheme();
  const { status, delivery } = cart;
  return (
    <>
      <View style={{ flexGrow: 1, padding: 16, paddingBottom: 32, gap: 24 }}>
        {status ? (
          <View style={{ paddingTop: 8, gap: 4, alignItems: 'center' }}>
            <H2 style={{ textAlign: 'center', color: color.status[status] }}>{t(`purchasedCartDetails:${status}`)}</H2>
            {cart.shouldShowStatusDescription ? (
              <CaptionNormal style={{ textAlign: 'center' }}>
                {t('purchasedCartDetails:description.text')}
              </CaptionNormal>
            ) : null}
          </View>
        ) : null}
        <PurchasedCartItem purchasedCart={cart} disabled />
        <PurchasedCartDeliveryTypeSection delivery={delivery} />
        <PurchasedCartDeliverySection delivery={delivery} />
        <PurchasedCartInvoiceSection invoice={cart.invoiceData} />
        <PurchasedCartDetailsPaymentSection payment={cart.payment} />
      </View>
      {cart.shouldShowFooter ? (
        <BottomBar>
          <PurchasedCartDetailsFooter prices={cart.prices} />
        </BottomBar>
      ) : null}
    </>
  );
});

/**
 * Stands outside the scroll view, so the button to pay stays in sight however long the order is.
 */
const PurchasedCartDetailsBottomBar = observer(function PurchasedCartDetailsBottomBar({
  purchasedCart,
}: {
  purchasedCart: PurchasedCart;
}) {
  const stores = useStores();
  const { id, prices, delivery } = purchasedCart;
  // A sum of 0 makes the order free, a sum of 49.99 doesn't. A delivery without a provider counts
  // as not express. The result isn't awaited here; the screen follows the payment through the
  // states in the payment store.
  const pay = () =>
    payCart(stores, {
      cartId: id,
      isFreeOrder: (prices?.sum.value ?? 0) <= 0,
      isInExpressMode: delivery?.provider?.isExpressDelivery ?? false,
    });
  return (
    <BottomBar style={{ flexDirection: 'column', alignItems: 'stretch' }}>
      <PurchasedCartDetailsFooter prices={prices} />
      <Button title={t('purchasedCartDetails:payForOrderButton.title')} onPress={() => void pay()} />
    </BottomBar>
  );
});
