import { flow, makeAutoObservable, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import type { PageInfo, PhotoAlbum } from '@/platform/photoLibrary';
import type { AppServices } from '@/services/AppServices';

const firstPage: PageInfo = { hasNextPage: true };

/** One album of the phone. Its photo ids arrive page by page. */
export class Album {
  readonly id: string;
  readonly title: string;
  readonly assetCount: number;
  readonly type: PhotoAlbum['type'];
  readonly thumbnailUri: string;
  /** In the library's order. */
  photoIds: string[] = [];
  photosLoadingState: LoadingState = LoadingState.DONE;
  isRefreshing = false;

  private lastPage = firstPage;
  /** Not undefined at first, which is the cursor that asks for the first page. */
  private usedCursor: string | undefined = '';
  /** Counts the refreshes: a page asked for before the last one is dropped. */
  private round = 0;

  constructor(
    album: PhotoAlbum,
    private readonly services: Pick<AppServices, 'mediaLibrary' | 'errorTracking'>,
  ) {
    this.id = album.id;
    this.title = album.title;
    this.assetCount = album.assetCount;
    this.type = album.type;
    this.thumbnailUri = album.thumbnail.uri;
    makeAutoObservable<this, 'services' | 'lastPage' | 'usedCursor' | 'round'>(
      this,
      { services: false, lastPage: false, usedCursor: false, round: false, photoIds: observableShallow },
      { autoBind: true },
    );
  }

  /** Goes on behind the last page, or with `refresh` starts anew. */
  fetchPhotos = flow(function* (this: Album, refresh: boolean) {
    if (refresh) this.restart();
    else if (this.photosLoadingState === LoadingState.LOADING) return;
    this.photosLoadingState = LoadingState.LOADING;

    const { round } = this;
    while (this.lastPage.hasNextPage && this.lastPage.endCursor !== this.usedCursor) {
      const cursorBefore = this.usedCursor;
      this.usedCursor = this.lastPage.endCursor;
      try {
        const { photos, ...page } = yield* wait(this.services.mediaLibrary.getPagedPhotos(this.id, this.lastPage));
        if (round !== this.round) return;
        this.photoIds.push(...photos.map(({ id }) => id));
        this.lastPage = page;
      } catch (error) {
        this.services.errorTracking.logError(error);
        if (round !== this.round) return;
        // The next call asks for the same page again.
        this.usedCursor = cursorBefore;
        break;
      }
    }
    this.photosLoadingState = LoadingState.DONE;
    this.isRefreshing = false;
  });

  private restart(): void {
    this.isRefreshing = true;
    this.round += 1;
    this.lastPage = firstPage;
    this.usedCursor = '';
    this.photoIds = [];
  }
}
