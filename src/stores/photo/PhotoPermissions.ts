import { makeAutoObservable, runInAction } from 'mobx';
import { whenIdle } from '@/platform/whenIdle';
import type { PhotoPermissions as PermissionAnswer } from '@/platform/photoLibrary';
import { router } from '@/platform/router';
import type { AppServices } from '@/services/AppServices';

const days = 24 * 60 * 60 * 1000;

/** What access the person gave to the photo library, and when the app asks for it by itself. */
export class PhotoPermissions {
  status: PermissionAnswer['status'] = 'undetermined';
  accessPrivileges: PermissionAnswer['accessPrivileges'] = 'none';
  /** The least time between two showings of the permission screen after a start, in milliseconds. */
  readonly intervalOfLastSeenPermissionsAsker = 30 * days;
  /** From the start on, until the question stands on the screen or proves needless. */
  isAboutToAsk: boolean;

  constructor(readonly services: Pick<AppServices, 'mediaLibrary' | 'errorTracking' | 'storage'>) {
    this.isAboutToAsk = this.isTimeToAsk();
    makeAutoObservable(this, { services: false, intervalOfLastSeenPermissionsAsker: false }, { autoBind: true });
    this.getPermissions().catch((error) => services.errorTracking.logError(error));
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

  /** True after a refusal as well: it says that the person has answered. */
  get isAnyAccessGranted(): boolean {
    return this.hasAskedBefore;
  }

  get hasAskedBefore(): boolean {
    return this.status !== 'undetermined';
  }

  getPermissions(): Promise<PermissionAnswer> {
    return this.keep(this.services.mediaLibrary.getPermissions());
  }

  async askForPermissions(): Promise<void> {
    await this.keep(this.services.mediaLibrary.requestPermissions());
  }

  /** With limited access the same request lets the person choose the photos that the app may see. */
  openPermissionsPicker(): Promise<void> {
    return this.askForPermissions();
  }

  /** `force` also asks for the rest when access is limited. */
  async showPhotoPermissionPopupIfNeeded(force = false): Promise<void> {
    await this.getPermissions();
    if (this.isNoneAccessGranted || (force && !this.isFullAccessGranted)) {
      router.navigate('/permissions/gallery');
    }
  }

  /** Once after each start. */
  async initAfterNavigation(): Promise<void> {
    try {
      if (!this.isTimeToAsk()) return;
      await this.showPhotoPermissionPopupIfNeeded(true);
      // Whether or not the screen appeared.
      this.services.storage.saveLastPhotoPermissionsScreenSeenTime(Date.now());
    } finally {
      whenIdle(() => runInAction(() => (this.isAboutToAsk = false)));
    }
  }

  private isTimeToAsk(): boolean {
    const seenTime = this.services.storage.getLastPhotoPermissionsScreenSeenTime();
    return seenTime + this.intervalOfLastSeenPermissionsAsker <= Date.now();
  }

  private async keep(question: Promise<PermissionAnswer>): Promise<PermissionAnswer> {
    const answer = await question;
    runInAction(() => {
      this.status = answer.status;
      this.accessPrivileges = answer.accessPrivileges;
    });
    return answer;
  }
}
