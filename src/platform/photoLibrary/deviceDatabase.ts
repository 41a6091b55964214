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
  }).catch((error: unknown) => {
    opening = undefined;
    throw error;
  });
  return opening;
}
