import { flow, makeAutoObservable, observableRef, observableShallow } from 'mobx';
import { LoadingState } from '@/common/LoadingState';
import { wait } from '@/common/wait';
import { t } from '@/i18n/t';
import type { PageInfo, PhotoAlbum } from '@/platform/photoLibrary';
import { toast } from '@/platform/toast';
import type { AppServices } from '@/services/AppServices';

/** How far an album has been read. */
interface Position {
  readonly page: PageInfo;
  /** Asked for last. Not undefined at first, which is the cursor that asks for the first page. */
  readonly usedCursor: string | undefined;
}

const start: Position = { page: { hasNextPage: true }, usedCursor: '' };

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

  private position = start;
  /** Counts the refreshes: a page asked for before the last one is dropped. */
  private round = 0;

  constructor(
    album: PhotoAlbum,
    private readonly services: Pick<AppServices, 'mediaLibrary' | 'errorTracking'>,
    private readonly onRefresh: () => void = () => {},
  ) {
    this.id = album.id;
    this.title = album.title;
    this.assetCount = album.assetCount;
    this.type = album.type;
    this.thumbnailUri = album.thumbnail.uri;
    makeAutoObservable<this, 'services' | 'onRefresh' | 'position' | 'round'>(
      this,
      { services: false, onRefresh: false, position: observableRef, round: false, photoIds: observableShallow },
      { autoBind: true },
    );
  }

  /** Whether the whole album has been read. */
  get isComplete(): boolean {
    return !hasNext(this.position);
  }

  /** Goes on behind the last page, or with `refresh` reads all anew. */
  fetchPhotos = flow(function* (this: Album, refresh: boolean) {
    if (!refresh && this.photosLoadingState === LoadingState.LOADING) return;
    this.photosLoadingState = LoadingState.LOADING;
    if (refresh) {
      this.isRefreshing = true;
      this.round += 1;
      this.onRefresh();
    }

    const { round } = this;
    // The photos shown before stay until all others are there, and for good when those don't come.
    const photoIds = refresh ? [] : this.photoIds;
    let position = refresh ? start : this.position;
    try {
      while (hasNext(position)) {
        const { photos, ...page } = yield* wait(this.services.mediaLibrary.getPagedPhotos(this.id, position.page));
        if (round !== this.round) return;
        photoIds.push(...photos.map(({ id }) => id));
        position = { page, usedCursor: position.page.endCursor };
        if (!refresh) this.position = position;
      }
      if (refresh) Object.assign(this, { photoIds, position });
    } catch (error) {
      this.services.errorTracking.logError(error);
      if (round !== this.round) return;
      toast.show({ type: 'error', text1: t('common:defaultErrorMessage.text') });
    }
    this.photosLoadingState = LoadingState.DONE;
    this.isRefreshing = false;
  });
}

const hasNext = ({ page, usedCursor }: Position): boolean => page.hasNextPage && page.endCursor !== usedCursor;
