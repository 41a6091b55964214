import { type DBSchema, type IDBPDatabase, openDB } from 'idb';
import { buildSettings } from '@/platform/buildSettings';
import { Handover, type Legacy } from './Handover';
import { MemoryStore } from './MemoryStore';
import { type Shelf, Shelves } from './Shelves';
import type { KeyValueStores } from './types';
import { type Changes, type Entry, WriteBehind } from './WriteBehind';

export type { KeyValueStore, StoredValue } from './types';

interface Schema extends DBSchema {
  shelves: { key: string; value: Shelf };
}

/** As on phones, each brand has a storage of its own, also when all run at the same address one after the other. */
const databaseName = `key-value-stores-${buildSettings.extra['FLAVOR']}`;

/**
 * Reads and writes are synchronous while the browser's database is not, so all values live in memory, and
 * changes follow in batches. Pages of the same app tell each other what they changed.
 */
class BrowserStores implements KeyValueStores {
  private readonly stores = new Map<string, MemoryStore>();
  private readonly shelves = new Shelves();
  private database: IDBPDatabase<Schema> | undefined;
  private otherPages: BroadcastChannel | undefined;
  private readonly writer = new WriteBehind((changes) => this.write(changes));
  private readonly handover = new Handover(databaseName);
  private loading: Promise<void> | undefined;

  load(): Promise<void> {
    this.loading ??= this.read();
    return this.loading;
  }

  open(name: string): MemoryStore {
    const known = this.stores.get(name);
    if (known) return known;
    const store = new MemoryStore((key, value) => {
      const shelf = this.shelves.set(name, key, value);
      if (this.database) this.writer.add(shelf, { store: name, key, value });
    });
    this.stores.set(name, store);
    return store;
  }

  async flush(name?: string): Promise<string[]> {
    if (await this.writer.flush(name)) return [];
    return this.writer.unwritten.filter(({ store }) => store === (name ?? store)).map(({ key }) => key);
  }

  private async read(): Promise<void> {
    if (!globalThis.indexedDB) return;
    // Before the database: another page removes them as soon as they are in there.
    const legacies = this.handover.read();
    try {
      const database = await openDB<Schema>(databaseName, 1, {
        upgrade: (db) => void db.createObjectStore('shelves'),
        // A newer version of the app, in another tab, waits until this one lets go.
        blocking: (_current, _wanted, { target }) => (target as IDBDatabase).close(),
      });
      for (const { store, values } of await database.getAll('shelves')) {
        values.forEach((value, key) => this.take({ store, key, value }));
      }
      // Set last: after a failed reading nothing is written, so what is kept stays as it is.
      this.database = database;
      this.listen();
      legacies.forEach((legacy) => void this.takeOver(legacy));
    } catch (error) {
      console.warn('The browser gives no access to its storage; nothing will be kept after this visit.', String(error));
    }
  }

  /** Takes a value that is kept already. Answers the id of its shelf. */
  private take({ store, key, value }: Entry): string {
    this.open(store).apply(key, value);
    return this.shelves.set(store, key, value);
  }

  private async takeOver({ key, entries }: Legacy): Promise<void> {
    entries.forEach((entry) => this.writer.add(this.take(entry), entry));
    // What the storage has no room for waits here from now on. Left as it is, it would one day replace newer values.
    await this.writer.flush();
    this.handover.remove(key);
  }

  private async write(changes: Changes): Promise<void> {
    if (!this.database) return;
    const transaction = this.database.transaction('shelves', 'readwrite', { durability: 'relaxed' });
    for (const id of changes.keys()) {
      const shelf = this.shelves.get(id);
      // Failures of single requests end the transaction, which reports them.
      const request = shelf?.values.size ? transaction.store.put(shelf, id) : transaction.store.delete(id);
      request.catch(() => undefined);
    }
    // By itself it would wait for another turn of this page, which may be about to close.
    transaction.commit();
    this.otherPages?.postMessage([...changes.values()].flatMap((entries) => [...entries.values()]));
    await transaction.done;
  }

  /** This may be the page's last turn. If it isn't, little or nothing remains to be left. */
  private async part(): Promise<void> {
    const leave = () => this.handover.leave(this.writer.unwritten);
    leave();
    await this.writer.flush();
    leave();
  }

  private listen(): void {
    this.otherPages = new BroadcastChannel(databaseName);
    this.otherPages.addEventListener('message', ({ data }: MessageEvent<readonly Entry[]>) => {
      data.forEach((entry) => this.take(entry));
    });
    document.addEventListener('visibilitychange', () => document.visibilityState === 'hidden' && void this.part());
    window.addEventListener('pagehide', () => void this.part());
    window.addEventListener('storage', ({ key, newValue }) => {
      const legacy = this.handover.parse(key, newValue);
      if (legacy) void this.takeOver(legacy);
    });
  }
}

export const keyValueStores: KeyValueStores = new BrowserStores();
