import { flow, makeAutoObservable } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { Region } from '@/common/Region';
import type { AppServices } from '@/services/AppServices';

export interface CartStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking'>;
  readonly regionStore: { readonly activeRegion: Region };
}

/** The cart on the server. Nothing can be put in it yet. */
export class CartStore {
  allOrders: readonly { readonly id: number; readonly uuid: string }[] = [];
  fetchCartLoadingState: LoadingState = LoadingState.DONE;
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

  getOrderByUuid(uuid: string): CartStore['allOrders'][number] | undefined {
    return this.allOrders.find((order) => order.uuid === uuid);
  }

  async removeOrder(_orderId: number): Promise<void> {}

  /** After the project of an order was opened. */
  async markProjectAsChanged(_uuid: string): Promise<void> {}
}
