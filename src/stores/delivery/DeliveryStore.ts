import { format } from 'date-fns/format';
import { flow, makeAutoObservable, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { readEach } from '@/common/readEach';
import type { Region } from '@/common/Region';
import type { ApiResponse } from '@/services/api/ApiResponse';
import { runRequest } from '@/services/api/runRequest';
import type { AppServices } from '@/services/AppServices';
import { DeliveryProviderUtil } from '@/services/config/DeliveryProviderUtil';
import type { DeliveryAddressJson } from './DeliveryAddress';
import { DeliveryProvider, type DeliveryProviderJson } from './DeliveryProvider';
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

  private fetchCounter = 0;

  constructor({ services, cartStore, regionStore }: DeliveryStoreOwner) {
    this.services = services;
    this.cartStore = cartStore;
    this.regionStore = regionStore;
    this.pickupPointDetails = new PickupPointDetails({ services });
    makeAutoObservable<this, 'fetchCounter'>(
      this,
      {
        fetchCounter: false,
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

  /** Selects the way that the cart has, else the first. */
  fetchDeliveryProviders = flow(function* (this: DeliveryStore) {
    const { api, errorTracking } = this.services;
    const number = (this.fetchCounter += 1);
    const isAnswered = yield* runRequest({
      // Another answer would take back what the customer has selected since the first one.
      isWanted: () => number === this.fetchCounter,
      send: () => api.getDeliveryProviders<readonly DeliveryProviderJson[]>(),
      setState: (state) => (this.getDeliveryProvidersLoadingState = state),
      errorTracking,
      onSuccess: (list) => {
        this.providers = readEach(
          list || [],
          (json) => new DeliveryProvider(json, this.regionStore),
          (error) => errorTracking.logError(error),
        );
        const idInCart = this.cartStore.delivery?.provider?.id;
        const provider = this.providers.find(({ id }) => id === idInCart) ?? this.providers[0];
        if (provider) this.selectProvider(provider);
      },
    });
    // After a refusal, too, there has to be another try: without a way of delivery nothing can be ordered.
    if (!isAnswered && !this.providers.length && this.getDeliveryProvidersLoadingState === LoadingState.DONE) {
      this.getDeliveryProvidersLoadingState = LoadingState.ERROR;
    }
  });

  selectProvider(provider: DeliveryProvider): void {
    for (const other of this.providers) other.setIsSelected(other === provider);
    this.pickupPointDetails.clear();
    if (provider.isPickupPoint) this.pickupPointDetails.updatePickupPointProvider(provider);
    this.services.analytics.selectDelivery({
      provider_name: provider.name,
      delivery_type: provider.isPickupPoint ? 'pickup' : 'delivery',
    });
  }

  /** Tells whether the cart has taken it over. */
  updateDelivery = flow(function* (this: DeliveryStore, deliveryAddress: DeliveryAddressJson) {
    const { api, errorTracking } = this.services;
    const { selectedProvider: provider, cartStore } = this;
    // The details may still hold points of a network that was chosen before the courier.
    const details = provider?.isPickupPoint ? this.pickupPointDetails : null;
    const data = {
      provider: provider?.toServerJSON() ?? null,
      pickupPoint: details?.chosenPoint?.toServerJSON() ?? null,
      alternativePickupPoint: details?.chosenAlternativePoint?.toServerJSON() ?? null,
      deliveryAddress,
    };
    return yield* runRequest({
      send: async () => {
        const response = await cartStore.requestCart((_state) => api.updateDelivery({ data, _state }));
        if (response.ok && cartStore.delivery?.provider?.isExpressDelivery) {
          const { expressDeliveryDate: text } = provider ?? {};
          const day = text ? DeliveryProviderUtil.readDate(text) : new Date();
          // Whether the date holds is asked again right before the payment.
          if (day) await api.updateExpressDelivery(cartStore.id, { date: format(day, 'yyyy-MM-dd') });
        }
        return response;
      },
      setState: (state) => this.setUpdateDeliveryLoadingState(state),
      trouble: 'delivery',
      errorTracking,
    });
  });

  setUpdateDeliveryLoadingState(state: LoadingState): void {
    this.updateDeliverLoadingState = state;
  }
}
