export { VirtualAlbumIds } from '@/common/VirtualAlbumIds';

/** Looks like an album of the phone to the screens; all its photos are there from the start. */
export class VirtualAlbum {
  readonly isRefreshing = false;
  readonly isComplete = true;

  constructor(
    readonly id: string,
    readonly photoIds: readonly string[],
  ) {}

  fetchPhotos(_refresh: boolean): Promise<void> {
    return Promise.resolve();
  }
}
