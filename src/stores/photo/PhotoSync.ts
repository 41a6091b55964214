import { makeAutoObservable, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import type { AppServices } from '@/services/AppServices';
import type { Photo } from './Photo';
import type { PhotoPermissions } from './PhotoPermissions';

type PhotoSyncServices = Pick<AppServices, 'mediaLibrary' | 'storage' | 'photoAnalyser' | 'errorTracking'>;

/** The mirror of the photo library. It does not read the library yet. */
export class PhotoSync {
  readonly syncedPhotos = new Map<string, Photo>();
  loadingState: LoadingState = LoadingState.LOADING;
  syncingState: LoadingState = LoadingState.DONE;

  constructor(
    readonly services: PhotoSyncServices,
    readonly permissions: PhotoPermissions,
    readonly isRunningFromBackground = false,
  ) {
    makeAutoObservable(
      this,
      { services: false, permissions: false, isRunningFromBackground: false, syncedPhotos: observableShallow },
      { autoBind: true },
    );
  }

  init(): void {
    if (!this.permissions.isNoneAccessGranted) void this.sync();
  }

  async sync(): Promise<void> {
    this.loadingState = LoadingState.DONE;
  }
}
