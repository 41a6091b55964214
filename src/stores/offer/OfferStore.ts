import { makeAutoObservable } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { Region } from '@/common/Region';
import type { AppServices } from '@/services/AppServices';

export interface OfferStoreOwner {
  readonly services: Pick<AppServices, 'api' | 'errorTracking'>;
  readonly regionStore: { readonly activeRegion: Region };
}

/** The shop's offer. It is not fetched yet. */
export class OfferStore {
  offer = null;
  loadingState: LoadingState = LoadingState.LOADING;
  productAttributesLoadingState: LoadingState = LoadingState.DONE;

  constructor(readonly rootStore: OfferStoreOwner) {
    makeAutoObservable(this, { rootStore: false }, { autoBind: true });
  }
}
