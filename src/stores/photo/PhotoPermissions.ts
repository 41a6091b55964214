import { makeAutoObservable, runInAction } from 'mobx';
import { type Href, router } from '@/platform/router';
import type { AppServices } from '@/services/AppServices';

/** 30 days in milliseconds: the least time between two showings of the permission screen that nobody asked for. */
const INTERVAL_OF_LAST_SEEN_PERMISSIONS_ASKER = 2_592_000_000;

type PhotoPermissionsServices = Pick<AppServices, 'mediaLibrary' | 'storage' | 'errorTracking'>;
type PermissionAnswer = Awaited<ReturnType<AppServices['mediaLibrary']['getPermissions']>>;

/** What access the user gave to the photo library, and when to ask for it. */
export class PhotoPermissions {
  status: PermissionAnswer['status'] = 'undetermined';
  accessPrivileges: PermissionAnswer['accessPrivileges'] = 'none';

  constructor(readonly services: PhotoPermissionsServices) {
    makeAutoObservable(this, { services: false }, { autoBind: true });
    this.getPermissions().catch((error: Error) => services.errorTracking.logError(error));
  }

  get isFullAccessGranted(): boolean {
    return this.accessPrivileges === 'all';
  }

  get isLimitedAccessGranted(): boolean {
    return this.accessPrivileges === 'limited';
  }

  get isNoneAccessGranted(): boolean {
    return !this.isFullAccessGranted && !this.isLimitedAccessGranted;
  }

  get hasAskedBefore(): boolean {
    return this.status !== 'undetermined';
  }

  async getPermissions(): Promise<PermissionAnswer> {
    return this.keep(await this.services.mediaLibrary.getPermissions());
  }

  async askForPermissions(): Promise<PermissionAnswer> {
    return this.keep(await this.services.mediaLibrary.requestPermissions());
  }

  /** `force` shows the screen to those with limited access too. */
  async showPhotoPermissionPopupIfNeeded(force = false): Promise<void> {
    await this.getPermissions();
    if (this.isNoneAccessGranted || (force && !this.isFullAccessGranted))
      router.navigate('/permissions/gallery' as Href);
  }

  async initAfterNavigation(): Promise<void> {
    const { storage } = this.services;
    const lastSeen = storage.getLastPhotoPermissionsScreenSeenTime();
    if (lastSeen + INTERVAL_OF_LAST_SEEN_PERMISSIONS_ASKER > Date.now()) return;
    await this.showPhotoPermissionPopupIfNeeded(true);
    storage.saveLastPhotoPermissionsScreenSeenTime(Date.now());
  }

  private keep(answer: PermissionAnswer): PermissionAnswer {
    runInAction(() => {
      this.status = answer.status;
      this.accessPrivileges = answer.accessPrivileges;
    });
    return answer;
  }
}
