import type { AppServices } from '@/services/AppServices';

export interface PaymentStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'analytics' | 'errorTracking'>;
  readonly userStore: object;
  readonly configStore: { readonly isSandboxPaymentAllowed: boolean };
}

/** Paying a completed cart. It can't be paid yet. */
export class PaymentStore {
  readonly services: PaymentStoreOwner['services'];
  readonly userStore: PaymentStoreOwner['userStore'];
  readonly configStore: PaymentStoreOwner['configStore'];

  constructor({ services, userStore, configStore }: PaymentStoreOwner) {
    this.services = services;
    this.userStore = userStore;
    this.configStore = configStore;
  }
}
