import { askForStoreReview } from '@/platform/storeReview';
import type { AppServices } from '@/services/AppServices';

export interface ReviewStoreOwner {
  readonly services: Pick<AppServices, 'errorTracking'>;
}

/** When to ask for a review in the app store. */
export class ReviewStore {
  constructor(private readonly owner: ReviewStoreOwner) {}

  /** The system decides whether the question appears, and how often at most. */
  async askForReviewIfPossible(): Promise<void> {
    try {
      await askForStoreReview();
    } catch (error) {
      this.owner.services.errorTracking.logWarning(error);
    }
  }
}
