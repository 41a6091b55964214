import type { AppServices } from '@/services/AppServices';

export interface ReviewStoreOwner {
  readonly services: Pick<AppServices, 'storage'>;
}

/** When to ask for a review in the app store. It never asks yet. */
export class ReviewStore {
  readonly services: ReviewStoreOwner['services'];

  constructor({ services }: ReviewStoreOwner) {
    this.services = services;
  }
}
