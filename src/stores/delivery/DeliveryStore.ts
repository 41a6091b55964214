import type { Region } from '@/common/Region';
import type { AppServices } from '@/services/AppServices';

export interface DeliveryStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking'>;
  readonly cartStore: object;
  readonly regionStore: { readonly activeRegion: Region };
}

/** The ways of delivery. None can be chosen yet. */
export class DeliveryStore {
  readonly services: DeliveryStoreOwner['services'];
  readonly cartStore: DeliveryStoreOwner['cartStore'];
  readonly regionStore: DeliveryStoreOwner['regionStore'];

  constructor({ services, cartStore, regionStore }: DeliveryStoreOwner) {
    this.services = services;
    this.cartStore = cartStore;
    this.regionStore = regionStore;
  }
}
