import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import type { Order } from '@/stores/cart/Order';
import { useStores } from '@/stores/useStores';

export interface CartSection {
  readonly type: 'delivery' | 'orders' | 'crossSell' | 'promoCode' | 'billSummary';
  readonly title: string;
  readonly data: readonly Order[];
}

/** Callers are observers. */
export function useCartScreenData(isRefreshing: boolean) {
  const { cartStore, editorStore, smartStore } = useStores();
  const { orders, webOrders, cartExclusionsMessage, deliveryData } = cartStore;

  const errorState = LoadingStateUtil.getCombinedErrorState([
    cartStore.fetchCartLoadingState,
    cartStore.removeOrderLoadingState,
    editorStore.openProjectLoadingState,
    editorStore.openProjectPropositionLoadingState,
    cartStore.orderValidationLoadingState,
    cartStore.changeSelectionLoadingState,
    cartStore.toggleAddonsLoadingState,
    cartStore.cartExclusionsLoadingState,
  ]);
  const progress = [cartStore.fetchCartLoadingState, cartStore.removeOrderLoadingState];
  const settled = errorState === LoadingState.DONE ? LoadingStateUtil.getCombinedLoadingState(progress) : errorState;
  const fullScreenLoadingState = isRefreshing ? LoadingState.DONE : settled;

  const section = (type: CartSection['type'], title = '', data: readonly Order[] = []) => ({ type, title, data });
  const all: readonly (CartSection | false)[] = [
    !cartExclusionsMessage && deliveryData !== null && section('delivery'),
    section('orders', t('cart:deviceOrdersSectionTitle.text', { count: orders.length }), orders),
    section('orders', t('cart:webOrdersSectionTitle.text', { count: webOrders.length }), webOrders),
    smartStore.crossSelling.projectPropositions.length > 0 &&
      section('crossSell', t('cart:crossSellSectionTitle.text')),
    section('promoCode', t('cart:promoCodesSectionTitle.text')),
    section('billSummary'),
  ];
  const isEmpty = !orders.length && !webOrders.length;
  return { fullScreenLoadingState, sections: isEmpty ? [] : all.filter((one) => one !== false) };
}
