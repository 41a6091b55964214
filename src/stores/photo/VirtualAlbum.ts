/** Ids of the albums that the app makes itself. */
export const VirtualAlbumIds = {
  /** The photos of an automatically created project. */
  AUTO_CREATION: '89348943jhdsjh23-AutoCreation-FYX',
} as const;

/** Looks like an album of the phone to the screens; all its photos are there from the start. */
export class VirtualAlbum {
  readonly isRefreshing = false;

  constructor(
    readonly id: string,
    readonly photoIds: readonly string[],
  ) {}

  fetchPhotos(_refresh: boolean): Promise<void> {
    return Promise.resolve();
  }
}
