import { flow, makeAutoObservable } from 'mobx';
import type { AppServices } from '@/services/AppServices';

export interface AutoCreationOwner {
  readonly services: Pick<AppServices, 'api' | 'storage' | 'errorTracking' | 'localNotifications'>;
  readonly configStore: { readonly isMainNavigatorReady: boolean };
  readonly lifetime: AbortSignal;
}

/** Propositions made of the phone's photos. None are made yet. */
export class AutoCreation {
  autoCreationConfigs: readonly { readonly id: string }[] = [];

  constructor(readonly rootStore: AutoCreationOwner) {
    makeAutoObservable(this, { rootStore: false }, { autoBind: true });
  }

  init = flow(function* (this: AutoCreation) {});

  /** Resolves once the run that the start-up began has ended. Background runs give up their listeners then. */
  async waitForRun(): Promise<void> {}
}
