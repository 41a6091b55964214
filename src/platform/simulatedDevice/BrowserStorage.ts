import { openDeviceDatabase } from './deviceDatabase';
import type { LibraryEdit, LibrarySettings, LibraryStorage, PhotoFiles, StoredPhoto } from './LibraryStorage';

/** Reading many records in one go would stop the page for a noticeable moment. */
const recordsAtOnce = 2000;
const fileStores = ['originals', 'thumbnails', 'readables'] as const;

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
    const stores = ['photos', ...fileStores, 'settings'] as const;
    const transaction = database.transaction(stores, 'readwrite', { durability: 'relaxed' });
    // Sample photos have no files, and looking for those of thousands would take seconds.
    const withFiles = new Set(remove.length ? await transaction.objectStore('originals').getAllKeys() : []);
    const requests: Promise<unknown>[] = [];
    for (const photo of put) requests.push(transaction.objectStore('photos').put(photo, photo.id));
    for (const id of remove) requests.push(transaction.objectStore('photos').delete(id));
    for (const id of remove.filter((its) => withFiles.has(its))) {
      requests.push(...fileStores.map((name) => transaction.objectStore(name).delete(id)));
    }
    const [photo] = put;
    if (photo && files) {
      const { original: originals, thumbnail: thumbnails, readable: readables } = files;
      for (const [name, file] of Object.entries({ originals, thumbnails, readables })) {
        const store = transaction.objectStore(name as (typeof fileStores)[number]);
        requests.push(file ? store.put(file, photo.id) : store.delete(photo.id));
      }
    }
    if (settings) requests.push(transaction.objectStore('settings').put(settings, 'library'));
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
