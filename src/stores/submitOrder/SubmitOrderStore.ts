import type { AppServices } from '@/services/AppServices';

export interface SubmitOrderStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
}

/** Takes the finished project to the cart. It can't yet. */
export class SubmitOrderStore {
  constructor(readonly rootStore: SubmitOrderStoreOwner) {}
}
