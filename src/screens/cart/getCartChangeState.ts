import { type LoadingState, LoadingStateUtil } from '@/common/LoadingState';
import type { CartStore } from '@/stores/cart/CartStore';

/** "loading" while the prices on the screen may change. */
export const getCartChangeState = (cartStore: CartStore): LoadingState =>
  LoadingStateUtil.getCombinedLoadingState([
    cartStore.changeSelectionLoadingState,
    cartStore.changeQuantityLoadingState,
    cartStore.toggleAddonsLoadingState,
    cartStore.promoCodes.changePromoCodeLoadingState,
  ]);
