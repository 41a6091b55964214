export { VirtualAlbumIds } from '@/common/VirtualAlbumIds';

/** Looks like an album of the phone to the screens; all its photos are there from the start. */
export class VirtualAlbum {
  readonly isRefreshing = false;
  readonly isComplete = true;

  constructor(
    readonly id: string,
    private readonly allPhotoIds: readonly string[],
    /** Observable: a photo leaves the screen as soon as the phone has lost it. */
    private readonly deletedIds: ReadonlySet<string>,
  ) {}

  get photoIds(): readonly string[] {
    return this.deletedIds.size > 0 ? this.allPhotoIds.filter((id) => !this.deletedIds.has(id)) : this.allPhotoIds;
  }

  fetchPhotos(_refresh: boolean): Promise<void> {
    return Promise.resolve();
  }
}
