import { openDeviceDatabase } from './deviceDatabase';
import {
  firstSettings,
  type LibraryEdit,
  type LibrarySettings,
  type LibraryStorage,
  type PhotoFiles,
  type StoredPhoto,
} from './LibraryStorage';
import { deleteCopies } from './pictureCopies';
import { createSampleLibrary } from './samples/createSampleLibrary';

/** Reading many records in one go would stop the page for a noticeable moment. */
const recordsAtOnce = 2000;
/** On a new device, because nobody's phone is without photos. */
const firstPhotos = 60;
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
      if (records.length < recordsAtOnce) break;
    }
    return photos.length > 0 || settings ? { photos, settings } : this.fill();
  }

  /** The settings tell from now on that the device is not new, even when somebody empties it. */
  private async fill(): Promise<{ photos: readonly StoredPhoto[]; settings: LibrarySettings }> {
    const photos = createSampleLibrary(firstPhotos, Date.now());
    await this.write({ put: photos, settings: firstSettings });
    return { photos, settings: firstSettings };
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
    const removedFiles = remove.filter((id) => withFiles.has(id));
    for (const id of removedFiles) {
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
    await deleteCopies(removedFiles);
    this.otherPages.postMessage(edit);
  }

  async readFile(id: string): Promise<Blob | undefined> {
    return (await openDeviceDatabase()).get('originals', id);
  }

  onForeignEdit(listener: (edit: LibraryEdit) => void): void {
    this.otherPages.addEventListener('message', ({ data }: MessageEvent<LibraryEdit>) => listener(data));
  }
}
