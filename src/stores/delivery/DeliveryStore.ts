import { makeAutoObservable, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { Region } from '@/common/Region';
import type { ApiResponse } from '@/services/api/ApiResponse';
import type { AppServices } from '@/services/AppServices';
import type { DeliveryAddressJson } from './DeliveryAddress';
import type { DeliveryProvider } from './DeliveryProvider';
import { PickupPointDetails } from './PickupPointDetails';

export interface DeliveryStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'analytics'>;
  readonly cartStore: {
    readonly id: number;
    readonly delivery: { readonly provider: Pick<DeliveryProvider, 'id' | 'isExpressDelivery'> | null } | null;
    /** Sends a request that answers with the cart, and resolves when the cart shows the answer. */
    requestCart(send: (_state: readonly unknown[]) => PromiseLike<ApiResponse<unknown>>): Promise<ApiResponse<unknown>>;
  };
  readonly regionStore: { readonly activeRegion: Region };
}

/** The ways of delivery, and the one that the customer chooses. */
export class DeliveryStore {
  readonly services: DeliveryStoreOwner['services'];
  readonly cartStore: DeliveryStoreOwner['cartStore'];
  readonly regionStore: DeliveryStoreOwner['regionStore'];
  readonly pickupPointDetails: PickupPointDetails;

  providers: readonly DeliveryProvider[] = [];
  getDeliveryProvidersLoadingState: LoadingState = LoadingState.LOADING;
  updateDeliverLoadingState: LoadingState = LoadingState.DONE;

  constructor({ services, cartStore, regionStore }: DeliveryStoreOwner) {
    this.services = services;
    this.cartStore = cartStore;
    this.regionStore = regionStore;
    this.pickupPointDetails = new PickupPointDetails({ services });
    makeAutoObservable(
      this,
      {
        services: false,
        cartStore: false,
        regionStore: false,
        pickupPointDetails: false,
        providers: observableShallow,
      },
      { autoBind: true },
    );
  }

  get selectedProvider(): DeliveryProvider | undefined {
    return this.providers.find(({ isSelected }) => isSelected);
  }

  async fetchDeliveryProviders(): Promise<void> {
    throw new Error('not built');
  }

  selectProvider(_provider: DeliveryProvider): void {
    throw new Error('not built');
  }

  /** Tells whether the cart has taken it over. */
  async updateDelivery(_deliveryAddress: DeliveryAddressJson): Promise<boolean> {
    throw new Error('not built');
  }

  setUpdateDeliveryLoadingState(state: LoadingState): void {
    this.updateDeliverLoadingState = state;
  }
}
