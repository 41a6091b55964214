import { flow, makeAutoObservable } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { Variant } from '@/common/offer/Variant';
import type { AppServices } from '@/services/AppServices';

export interface AutoCreationOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'localNotifications'>;
  readonly configStore: { readonly isMainNavigatorReady: boolean };
  readonly lifetime: AbortSignal;
}

/** Propositions made of the phone's photos. None are made yet. */
export class AutoCreation {
  autoCreationConfigs: readonly { readonly id: string }[] = [];
  updatePhotoSelectionLoadingState: LoadingState = LoadingState.DONE;

  constructor(readonly rootStore: AutoCreationOwner) {
    makeAutoObservable(this, { rootStore: false }, { autoBind: true });
  }

  init = flow(function* (this: AutoCreation) {});

  /** Of the configurations. The id is the editor's. */
  getVariantByTarnwellProductId(_productId: string): Variant | undefined {
    return undefined;
  }

  /** The one that is being opened. */
  getSelectedProposition(): { readonly id: string } | null {
    return null;
  }

  unselectProposition(): void {}

  markPropositionAsUsed(_id: string): void {}

  /** Selects or drops photos of the opened proposition until so many are selected. */
  async updatePhotoSelection(_count: number): Promise<void> {}

  /** Resolves once the run that the start-up began has ended. Background runs give up their listeners then. */
  async waitForRun(): Promise<void> {}
}
