import type { StoredValue } from './types';

export interface Entry {
  readonly store: string;
  readonly key: string;
  /** `undefined` stands for a removed key. */
  readonly value: StoredValue | undefined;
}

/** By the shelf that holds the values, then by their keys. */
export type Changes = ReadonlyMap<string, ReadonlyMap<string, Entry>>;

/** In milliseconds. */
const collectingTime = 100;
/** Each is written as a whole. Together these take a small part of a frame, where all of them would stop the page. */
const shelvesAtOnce = 4;

/**
 * Collects changes and keeps them in small batches, one at a time: while one is being written, the next fills up. What
 * could not be written goes out again with the next change. No batch holds changes of two stores, so that one that has no
 * room for its own keeps no other from being written.
 */
export class WriteBehind {
  /** The latest change of each key, by shelf, until it is written. */
  private readonly waiting = new Map<string, Map<string, Entry>>();
  /** Stores that have refused theirs since the last change. */
  private readonly failed = new Set<string>();
  private flushing: Promise<boolean> | undefined;
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly write: (changes: Changes) => Promise<void>) {}

  add(shelf: string, entry: Entry): void {
    const entries = this.waiting.get(shelf) ?? new Map<string, Entry>();
    this.waiting.set(shelf, entries.set(entry.key, entry));
    this.failed.clear();
    this.start();
  }

  /**
   * Hands out right away what was changed so far, in all stores or in one, for a page that may never get another turn.
   * Tells whether it is kept. What is on its way already goes along once more: nobody knows yet what becomes of it.
   */
  async flush(store?: string): Promise<boolean> {
    this.flushing = this.writeStores(store);
    // After a failure, another store may have made room.
    return (await this.flushing) || this.writeStores(store);
  }

  /** Also what is on its way. */
  get unwritten(): Entry[] {
    return [...this.waiting.values()].flatMap((entries) => [...entries.values()]);
  }

  private start(): void {
    this.timer ??= setTimeout(() => void this.goOn(), collectingTime);
  }

  private async goOn(): Promise<void> {
    await this.flushing;
    const store = this.findNextStore();
    if (store !== undefined && !(await this.writeBatch(store, shelvesAtOnce))) this.failed.add(store);
    this.timer = undefined;
    if (this.findNextStore() !== undefined) this.start();
  }

  private findNextStore(): string | undefined {
    return Array.from(this.waiting.values(), storeOf).find((store) => !this.failed.has(store));
  }

  private async writeStores(store?: string): Promise<boolean> {
    const stores = store === undefined ? new Set([...this.waiting.values()].map(storeOf)) : [store];
    const answers = await Promise.all(Array.from(stores, (name) => this.writeBatch(name)));
    return !answers.includes(false);
  }

  /** The first shelves of the store, or all of them. */
  private async writeBatch(store: string, length?: number): Promise<boolean> {
    const batch = new Map<string, ReadonlyMap<string, Entry>>();
    const own = [...this.waiting].filter(([, entries]) => storeOf(entries) === store);
    for (const [shelf, entries] of own.slice(0, length)) {
      batch.set(shelf, new Map(entries));
      // To the end: should this batch fail, the next begins with the others.
      this.waiting.delete(shelf);
      this.waiting.set(shelf, entries);
    }
    if (!batch.size) return true;
    try {
      await this.write(batch);
    } catch (error) {
      console.warn(
        'The browser could not store the latest changes; they are tried again with the next ones.',
        String(error),
      );
      return false;
    }
    batch.forEach((entries, shelf) => this.forget(shelf, entries));
    return true;
  }

  /** All but what was changed again meanwhile. */
  private forget(shelf: string, written: ReadonlyMap<string, Entry>): void {
    const entries = this.waiting.get(shelf);
    for (const [key, entry] of written) if (entries?.get(key) === entry) entries.delete(key);
    if (!entries?.size) this.waiting.delete(shelf);
  }
}

/** A shelf belongs to one store, and waits only while it has changes. */
const storeOf = (entries: ReadonlyMap<string, Entry>): string => entries.values().next().value!.store;
