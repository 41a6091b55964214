import { makeAutoObservable, runInAction } from 'mobx';
import type { AppServices } from '@/services/AppServices';

type PermissionAnswer = Awaited<ReturnType<AppServices['mediaLibrary']['getPermissions']>>;

/** What access the person gave to the photo library. It isn't asked for yet. */
export class PhotoPermissions {
  status: PermissionAnswer['status'] = 'undetermined';
  accessPrivileges: PermissionAnswer['accessPrivileges'] = 'none';

  constructor(readonly services: Pick<AppServices, 'mediaLibrary' | 'errorTracking'>) {
    makeAutoObservable(this, { services: false }, { autoBind: true });
    this.getPermissions().catch((error) => services.errorTracking.logError(error));
  }

  get isNoneAccessGranted(): boolean {
    return this.accessPrivileges === 'none';
  }

  get hasAskedBefore(): boolean {
    return this.status !== 'undetermined';
  }

  async getPermissions(): Promise<PermissionAnswer> {
    const answer = await this.services.mediaLibrary.getPermissions();
    runInAction(() => {
      this.status = answer.status;
      this.accessPrivileges = answer.accessPrivileges;
    });
    return answer;
  }
}
