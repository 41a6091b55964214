import { type DBSchema, type IDBPDatabase, openDB } from 'idb';
import type { LibrarySettings, StoredPhoto } from './LibraryStorage';

interface Schema extends DBSchema {
  photos: { key: string; value: StoredPhoto };
  /** Small pictures by photo id. */
  thumbnails: { key: string; value: Blob };
  /** Files as they were added, by photo id. */
  originals: { key: string; value: Blob };
  /** Copies of those originals that the browser cannot decode, by photo id. */
  readables: { key: string; value: Blob };
  settings: { key: 'library'; value: LibrarySettings };
}

export type DeviceDatabase = IDBPDatabase<Schema>;

let opening: Promise<DeviceDatabase> | undefined;

/** The page and its service worker open the same database. */
export function openDeviceDatabase(): Promise<DeviceDatabase> {
  opening ??= openDB<Schema>('device', 1, {
    upgrade(database) {
      for (const name of ['photos', 'thumbnails', 'originals', 'readables', 'settings'] as const) {
        database.createObjectStore(name);
      }
    },
    // A newer version of the app, in another tab, waits until this one lets go.
    blocking(_current, _wanted, { target }) {
      (target as IDBDatabase).close();
      opening = undefined;
    },
    // The browser gave the connection up by itself; the next call opens another.
    terminated: () => void (opening = undefined),
  }).catch((error: unknown) => {
    opening = undefined;
    throw error;
  });
  return opening;
}
