import { openDeviceDatabase } from './deviceDatabase';
import type { LibraryEdit, LibrarySettings, LibraryStorage, PhotoFiles, StoredPhoto } from './LibraryStorage';

/** Reading many records in one go would stop the page for a noticeable moment. */
const recordsAtOnce = 2000;

export class BrowserStorage implements LibraryStorage {
  private readonly otherPages = new BroadcastChannel('device-photos');

  async load(): Promise<{ photos: readonly StoredPhoto[]; settings?: LibrarySettings }> {
    const database = await openDeviceDatabase();
    const settings = await database.get('settings', 'library');
    const photos: StoredPhoto[] = [];
    for (;;) {
      const last = photos.at(-1);
      const range = last && IDBKeyRange.lowerBound(last.id, true);
      const records = await database.getAll('photos', range, recordsAtOnce);
      photos.push(...records);
      if (records.length < recordsAtOnce) return { photos, settings };
    }
  }

  async write(edit: LibraryEdit, files?: PhotoFiles): Promise<void> {
    const { put = [], remove = [], settings } = edit;
    const database = await openDeviceDatabase();
    const transaction = database.transaction(['photos', 'thumbnails', 'originals', 'settings'], 'readwrite', {
      durability: 'relaxed',
    });
    const store = (name: 'photos' | 'thumbnails' | 'originals' | 'settings') => transaction.objectStore(name);
    const requests: Promise<unknown>[] = [];
    for (const photo of put) requests.push(store('photos').put(photo, photo.id));
    for (const id of remove) {
      requests.push(...(['photos', 'thumbnails', 'originals'] as const).map((name) => store(name).delete(id)));
    }
    const [photo] = put;
    if (photo && files) {
      requests.push(store('originals').put(files.original, photo.id));
      requests.push(
        files.thumbnail ? store('thumbnails').put(files.thumbnail, photo.id) : store('thumbnails').delete(photo.id),
      );
    }
    if (settings) requests.push(store('settings').put(settings, 'library'));
    // A failed request ends the whole transaction, which is what is reported.
    requests.forEach((request) => void request.catch(() => undefined));
    await transaction.done;
    this.otherPages.postMessage(edit);
  }

  async readFile(id: string): Promise<Blob | undefined> {
    return (await openDeviceDatabase()).get('originals', id);
  }

  onForeignEdit(listener: (edit: LibraryEdit) => void): void {
    this.otherPages.addEventListener('message', ({ data }: MessageEvent<LibraryEdit>) => listener(data));
  }
}
