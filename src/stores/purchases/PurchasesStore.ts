import type { AppServices } from '@/services/AppServices';

export interface PurchasesStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
}

/** The carts bought so far. They are not fetched yet. */
export class PurchasesStore {
  readonly services: PurchasesStoreOwner['services'];

  constructor(readonly rootStore: PurchasesStoreOwner) {
    this.services = rootStore.services;
  }
}
