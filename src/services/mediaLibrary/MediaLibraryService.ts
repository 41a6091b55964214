export interface MediaLibraryPermissions {
  readonly status: 'undetermined' | 'granted' | 'denied';
  readonly accessPrivileges: 'all' | 'limited' | 'none';
}

const noAccess: MediaLibraryPermissions = { status: 'undetermined', accessPrivileges: 'none' };

/** The device's photo library. This build reads none: nobody is asked, and nothing is granted. */
export class MediaLibraryService {
  getPermissions(): Promise<MediaLibraryPermissions> {
    return Promise.resolve(noAccess);
  }

  requestPermissions(): Promise<MediaLibraryPermissions> {
    return Promise.resolve(noAccess);
  }
}
