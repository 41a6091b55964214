/*
 * Derives what the cart screen draws from the stores: one loading state for the whole screen and
 * the list of its sections. Both are MobX computeds created once per mounted caller, and a refresh
 * masks the loading state.
 */
import { computed } from 'mobx';
import { useState } from 'react';
import { LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import { t } from '@/i18n/t';
import type { Order } from '@/stores/cart/Order';
import type { RootStore } from '@/stores/RootStore';
import { useStores } from '@/stores/useStores';

export interface CartSection {
  readonly type: 'delivery' | 'orders' | 'webOrders' | 'crossSell' | 'promoCode' | 'billSummary';
  readonly title: string;
  readonly data: readonly Order[];
}

/**
 * An error from any listed source wins over progress. Progress itself counts just for fetching the
 * cart and removing an order, so validating orders or toggling addons doesn't put the whole screen
 * into loading.
 */
function getState({ cartStore, editorStore }: RootStore): LoadingState {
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
  return errorState === LoadingState.DONE ? LoadingStateUtil.getCombinedLoadingState(progress) : errorState;
}

/**
 * Shared on purpose: isSame compares data by reference, so a fresh empty array per section would
 * make every computation look like a change.
 */
const noOrders: readonly Order[] = [];

/**
 * A cart without orders has no sections, not even the promo code. With at least one order both
 * order sections appear, so 2 device orders and 0 web orders still give a web section with an
 * empty list.
 */
function getSections({ cartStore, smartStore }: RootStore): readonly CartSection[] {
  const { orders, webOrders, cartExclusionsMessage, deliveryData } = cartStore;
  if (!orders.length && !webOrders.length) return [];
  const section = (type: CartSection['type'], title = '', data = noOrders) => ({ type, title, data });
  const all: readonly (CartSection | false)[] = [
    !cartExclusionsMessage && deliveryData !== null && section('delivery'),
    section('orders', t('cart:deviceOrdersSectionTitle.text', { count: orders.length }), orders),
    section('webOrders', t('cart:webOrdersSectionTitle.text', { count: webOrders.length }), webOrders),
    smartStore.crossSelling.projectPropositions.length > 0 &&
      section('crossSell', t('cart:crossSellSectionTitle.text')),
    section('promoCode', t('cart:promoCodesSectionTitle.text')),
    section('billSummary'),
  ];
  return all.filter((one) => one !== false);
}

const isSame = (before: readonly CartSection[], after: readonly CartSection[]) =>
  before.length === after.length &&
  before.every(({ type, title, data }, index) => {
    // The lengths are equal by now, so this index exists in both lists.
    const other = after[index]!;
    return type === other.type && title === other.title && data === other.data;
  });

/** Callers are observers. A tap on an order or an answer of the shop draws them again only when they look different. */
export function useCartScreenData(isRefreshing: boolean) {
  const stores = useStores();
  // The initializer runs once, which keeps the same computeds and their cached results between
  // renders.
  const [{ state, sections }] = useState(() => ({
    state: computed(() => getState(stores)),
    sections: computed(() => getSections(stores), { equals: isSame }),
  }));
  const settled = state.get();
  // During a refresh the state is reported as DONE, so neither progress nor an error takes over
  // the screen.
  return { fullScreenLoadingState: isRefreshing ? LoadingState.DONE : settled, sections: sections.get() };
}
