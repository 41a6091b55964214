import type { StoredPhoto } from './LibraryStorage';

/** Newest first; photos of the same moment are kept apart by their ids, so that the order never changes. */
const byTime = (a: StoredPhoto, b: StoredPhoto): number =>
  b.creationTime - a.creationTime || (a.id < b.id ? 1 : a.id > b.id ? -1 : 0);

const cursorOf = ({ creationTime, id }: StoredPhoto): string => `${creationTime}_${id}`;

function isAfter(photo: StoredPhoto, cursor: string): boolean {
  const split = cursor.indexOf('_');
  return (
    byTime(photo, { creationTime: Number(cursor.slice(0, split)), id: cursor.slice(split + 1) } as StoredPhoto) > 0
  );
}

/** The photos in order, as a whole and by album. The orders are made when they are first asked for. */
export class PhotoIndex {
  private readonly photos = new Map<string, StoredPhoto>();
  private accessible: ReadonlySet<string> | undefined;
  private sorted: readonly StoredPhoto[] | undefined;
  private byAlbum: ReadonlyMap<string, readonly StoredPhoto[]> | undefined;

  get size(): number {
    return this.photos.size;
  }

  put(photo: StoredPhoto): void {
    this.photos.set(photo.id, photo);
    this.forgetOrder();
  }

  remove(id: string): void {
    if (this.photos.delete(id)) this.forgetOrder();
  }

  /** Without ids everything is accessible. All other photos count as gone. */
  restrictTo(ids: readonly string[] | undefined): void {
    this.accessible = ids && new Set(ids);
    this.forgetOrder();
  }

  get(id: string): StoredPhoto | undefined {
    return this.isAccessible(id) ? this.photos.get(id) : undefined;
  }

  /** Also a photo that the app may not see. */
  getAny(id: string): StoredPhoto | undefined {
    return this.photos.get(id);
  }

  isAccessible(id: string): boolean {
    return this.accessible?.has(id) ?? true;
  }

  /** Every photo of the device, newest first, whatever the app may see. */
  allOfDevice(): StoredPhoto[] {
    return [...this.photos.values()].sort(byTime);
  }

  all(): readonly StoredPhoto[] {
    this.sorted ??= [...this.photos.values()].filter(({ id }) => this.isAccessible(id)).sort(byTime);
    return this.sorted;
  }

  albums(): ReadonlyMap<string, readonly StoredPhoto[]> {
    if (this.byAlbum) return this.byAlbum;
    const albums = new Map<string, StoredPhoto[]>();
    for (const photo of this.all()) {
      const album = albums.get(photo.albumId);
      if (album) album.push(photo);
      else albums.set(photo.albumId, [photo]);
    }
    this.byAlbum = albums;
    return albums;
  }

  /**
   * The cursor names the last photo of the page before, not a number of photos: what is added or deleted
   * meanwhile neither repeats nor skips a photo.
   */
  static page(
    photos: readonly StoredPhoto[],
    cursor: string | undefined,
    length: number,
  ): { photos: readonly StoredPhoto[]; hasNextPage: boolean; endCursor?: string } {
    let start = 0;
    for (let end = cursor ? photos.length : 0; start < end;) {
      const middle = (start + end) >> 1;
      const photo = photos[middle];
      if (cursor && photo && isAfter(photo, cursor)) end = middle;
      else start = middle + 1;
    }
    const page = photos.slice(start, start + length);
    const last = page.at(-1);
    return { photos: page, hasNextPage: start + length < photos.length, endCursor: last ? cursorOf(last) : cursor };
  }

  private forgetOrder(): void {
    this.sorted = undefined;
    this.byAlbum = undefined;
  }
}
