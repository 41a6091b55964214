/*
 * Leads from the cart to the checkout, or stops with a reason. The order of the steps matters: a
 * selection must exist, a typed promo code goes out first, then the orders are validated, then the
 * suggestions get their turn, and the checkout is reported just before it opens. The replacing
 * variant serves a screen that hides the cart, so it goes back or shows a toast itself.
 */
import { useNavigation } from 'expo-router';
import { useMemo } from 'react';
import { AnalyticsEventTag } from '@/common/AnalyticsEventTag';
import { AnalyticsEventType } from '@/common/AnalyticsEventType';
import { LoadingState } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import { router } from '@/platform/router';
import { toast } from '@/platform/toast';
import { showMissingConnection } from '@/stores/cart/showMissingConnection';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';
import { sendTypedPromoCode } from './PromoCodeInput';

/**
 * Ids and quantities are parallel lists: two of product 7 and one of product 9 give 7, 9 and 2, 1.
 * Missing prices fall back to defaults, so the event is still sent.
 */
function reportCheckout({ cartStore, services }: Pick<RootStore, 'cartStore' | 'services'>): void {
  const { prices, selectedOrdersProductsIdsAndQuantities: products } = cartStore;
  services.analytics.beginCheckout({
    af_content_id: products.map(({ id }) => id),
    af_quantity: products.map(({ quantity }) => quantity),
    af_currency: prices?.orders.currency ?? '',
    af_price: prices?.orders.value ?? 0,
  });
  const tags = [AnalyticsEventTag.BUTTON_PRESSED, AnalyticsEventTag.CART];
  services.analytics.logEvent(AnalyticsEventType.EVENT, tags, 'Order cart', {
    cartId: cartStore.id,
    cartNumber: cartStore.cartNumber,
    prices: prices?.toServerJSON(),
    state: cartStore.selectionState,
  });
}

/** Why the selected orders can't be ordered now. */
function showObstacle({ orderValidationLoadingState: state, cartExclusionsMessage }: RootStore['cartStore']): void {
  // In the ERROR state the general text takes precedence over the exclusions message. With
  // neither, no toast appears.
  showMissingConnection(state);
  const text1 = state === LoadingState.ERROR ? t('defaultErrorMessage.text') : cartExclusionsMessage;
  if (text1) toast.show({ type: 'warning', text1 });
}

/** The way from the cart to the checkout: the suggestions come first, once a cart. */
export function useSubmitCart() {
  const { cartStore, services } = useStores();
  const navigation = useNavigation();
  return useMemo(() => {
    const submit = async (isReplacing: boolean): Promise<void> => {
      if (!cartStore.isAnyOrderSelected) {
        toast.show({ type: 'warning', text1: t('cart:selectOrderToast.text'), trouble: 'selection' });
        return;
      }
      // A sent code ends this submit; the person has to submit again afterwards.
      if (sendTypedPromoCode()) {
        // The cart shows what comes of it.
        if (isReplacing) router.back();
        return;
      }
      const isValid = await cartStore.validateSelectedOrders();
      // Whoever has left the screen meanwhile has begun something else.
      if (!navigation.isFocused()) return;
      if (!isValid || cartStore.cartExclusionsMessage) {
        // The cart shows it by itself.
        if (isReplacing) showObstacle(cartStore);
        return;
      }
      // Nothing is reported on this path, so a submit that stops at the suggestions doesn't count
      // as a begun checkout.
      if (!cartStore.shouldSkipCrossSellingPage) {
        router.navigate('/cart/cross-selling-products');
        return;
      }
      reportCheckout({ cartStore, services });
      if (isReplacing) router.replace('/cart/delivery-providers');
      else router.navigate('/cart/delivery-providers');
    };
    return { submitOrder: () => submit(false), submitOrderWithReplace: () => submit(true) };
  }, [cartStore, services, navigation]);
}
