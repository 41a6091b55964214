import { flow, makeAutoObservable } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { Region } from '@/common/Region';
import type { NewOrderBody } from '@/services/api/requests';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import { Order, type OrderJson } from './Order';

export interface CartStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking'>;
  readonly regionStore: { readonly activeRegion: Region };
}

/** The cart on the server. Projects can be put in it, and no more yet. */
export class CartStore {
  allOrders: readonly Order[] = [];
  fetchCartLoadingState: LoadingState = LoadingState.DONE;
  addOrderLoadingState: LoadingState = LoadingState.DONE;
  cartIdThatShouldNotDisplayCrossSellingPage: number | null;

  constructor(readonly rootStore: CartStoreOwner) {
    this.cartIdThatShouldNotDisplayCrossSellingPage =
      rootStore.services.storage.getCartIdThatShouldNotDisplayCrossSellingPage();
    makeAutoObservable(this, { rootStore: false }, { autoBind: true });
  }

  // oxlint-disable-next-line require-yield -- callers start it as a flow
  fetchCart = flow(function* (this: CartStore) {
    this.fetchCartLoadingState = LoadingState.DONE;
  });

  /** The new order; null when it failed. */
  addOrder = flow(function* (this: CartStore, order: Omit<NewOrderBody, '_state'>) {
    const { api, errorTracking } = this.rootStore.services;
    const _state = this.allOrders.map(({ id, uuid }) => ({ orderId: id, uuid, selected: true }));
    const isAdded = yield* runRequest({
      send: () => api.addOrder<{ readonly orders: readonly OrderJson[] }>({ ...order, _state }),
      setState: (state) => (this.addOrderLoadingState = state),
      errorTracking,
      onSuccess: (cart) => (this.allOrders = cart?.orders.map((json) => new Order(json)) ?? []),
      getProblemOptions: () => ({ showToastOnUnexpectedError: true }),
    });
    return isAdded ? this.getOrderByUuid(order.uuid) : null;
  });

  setAddOrderLoadingState(state: LoadingState): void {
    this.addOrderLoadingState = state;
  }

  clearCrossSellingPageAsVisited(): void {
    this.cartIdThatShouldNotDisplayCrossSellingPage = null;
    this.rootStore.services.storage.deleteCartIdThatShouldNotDisplayCrossSellingPage();
  }

  getOrderByUuid(uuid: string): Order | undefined {
    return this.allOrders.find((order) => order.uuid === uuid);
  }

  async removeOrder(_orderId: number): Promise<void> {}

  /** After the project of an order was opened. */
  async markProjectAsChanged(_uuid: string): Promise<void> {}
}
