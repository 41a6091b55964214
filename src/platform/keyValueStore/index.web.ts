import { type DBSchema, type IDBPDatabase, openDB } from 'idb';
import { MemoryStore } from './MemoryStore';
import type { KeyValueStores, StoredValue } from './types';
import { type Entry, WriteBehind } from './WriteBehind';

export type { KeyValueStore, StoredValue } from './types';

interface Schema extends DBSchema {
  values: { key: [store: string, key: string]; value: StoredValue };
}

/**
 * Reads and writes are synchronous while the browser's database is not, so all values live in memory, and
 * changes follow in batches. Pages of the same app tell each other what they changed.
 */
class BrowserStores implements KeyValueStores {
  private readonly stores = new Map<string, MemoryStore>();
  private database: IDBPDatabase<Schema> | undefined;
  private otherPages: BroadcastChannel | undefined;
  private readonly writer = new WriteBehind((entries) => this.write(entries));
  private loading: Promise<void> | undefined;

  load(): Promise<void> {
    this.loading ??= this.read();
    return this.loading;
  }

  open(name: string): MemoryStore {
    const known = this.stores.get(name);
    if (known) return known;
    const store = new MemoryStore(([key, value]) => {
      if (this.database) this.writer.add({ store: name, key, value });
    });
    this.stores.set(name, store);
    return store;
  }

  flush(): Promise<void> {
    return this.writer.flush();
  }

  private async read(): Promise<void> {
    if (!globalThis.indexedDB) return;
    try {
      const database = await openDB<Schema>('key-value-stores', 1, {
        upgrade: (db) => void db.createObjectStore('values'),
      });
      const [keys, values] = await Promise.all([database.getAllKeys('values'), database.getAll('values')]);
      keys.forEach(([store, key], index) => this.open(store).apply([key, values[index]]));
      // Set last: after a failed reading nothing is written, so what is kept stays as it is.
      this.database = database;
      this.listen();
    } catch (error) {
      console.warn('The browser gives no access to its storage; nothing will be kept after this visit.', String(error));
    }
  }

  private async write(entries: readonly Entry[]): Promise<void> {
    if (!this.database) return;
    const transaction = this.database.transaction('values', 'readwrite', { durability: 'relaxed' });
    for (const { store, key, value } of entries) {
      // Failures of single requests end the transaction, which reports them.
      const request =
        value === undefined ? transaction.store.delete([store, key]) : transaction.store.put(value, [store, key]);
      request.catch(() => undefined);
    }
    this.otherPages?.postMessage(entries);
    await transaction.done;
  }

  private listen(): void {
    this.otherPages = new BroadcastChannel('key-value-stores');
    this.otherPages.addEventListener('message', ({ data }: MessageEvent<readonly Entry[]>) => {
      data.forEach(({ store, key, value }) => this.open(store).apply([key, value]));
    });
    document.addEventListener(
      'visibilitychange',
      () => document.visibilityState === 'hidden' && this.writer.writeNow(),
    );
    window.addEventListener('pagehide', () => this.writer.writeNow());
  }
}

export const keyValueStores: KeyValueStores = new BrowserStores();
