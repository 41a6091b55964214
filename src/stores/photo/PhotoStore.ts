import { makeAutoObservable, reaction } from 'mobx';
import type { AppServices } from '@/services/AppServices';
import { PhotoPermissions } from './PhotoPermissions';
import { PhotoSelection } from './PhotoSelection';
import { PhotoSync } from './PhotoSync';

export interface PhotoStoreOwner {
  readonly services: Pick<AppServices, 'mediaLibrary' | 'photoAnalyser' | 'storage' | 'errorTracking'>;
  /** Ends the watcher, and with it what `sync` listens to. */
  readonly lifetime: AbortSignal;
}

/** The phone's photos. Albums and the selection are not built yet. */
export class PhotoStore {
  readonly services: PhotoStoreOwner['services'];
  readonly permissions: PhotoPermissions;
  readonly selection = new PhotoSelection();
  readonly sync: PhotoSync;

  constructor({ services, lifetime }: PhotoStoreOwner) {
    this.services = services;
    this.permissions = new PhotoPermissions(services);
    this.sync = new PhotoSync(services, this.permissions);
    makeAutoObservable(
      this,
      { services: false, permissions: false, selection: false, sync: false },
      { autoBind: true },
    );

    const { permissions, sync } = this;
    reaction(
      () => permissions.accessPrivileges,
      () => {
        if (!permissions.isNoneAccessGranted) sync.init();
      },
      { fireImmediately: true, signal: lifetime },
    );
  }

  /** Will show the permission screen, at most once in 30 days. */
  async initAfterNavigation(): Promise<void> {}
}
