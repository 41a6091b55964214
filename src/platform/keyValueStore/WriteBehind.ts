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
 * Collects changes and keeps them in small batches, one at a time: while one is being written, the next fills up.
 * A batch that could not be written goes out again with the next change, unless newer values replaced its own.
 */
export class WriteBehind {
  private readonly waiting = new Map<string, Map<string, Entry>>();
  private readonly running = new Map<Promise<boolean>, Changes>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly write: (changes: Changes) => Promise<void>) {}

  add(shelf: string, entry: Entry): void {
    const entries = this.waiting.get(shelf) ?? new Map<string, Entry>();
    this.waiting.set(shelf, entries.set(entry.key, entry));
    this.start();
  }

  /** Whatever was changed so far is kept when this ends. Rejects when it could not be written. */
  async flush(): Promise<void> {
    this.writeNow();
    await Promise.all(this.running.keys());
    // A batch that failed on its way waits again. It gets one more chance.
    if (!(await this.writeBatch(this.waiting.size))) throw new Error('The latest changes could not be stored');
  }

  /** Hands out what waits right away, for a page that may never get another turn. */
  writeNow(): void {
    void this.writeBatch(this.waiting.size);
  }

  /** Also what is on its way. The latest values stand last. */
  get unwritten(): Entry[] {
    return [...this.running.values(), this.waiting].flatMap((changes) =>
      [...changes.values()].flatMap((entries) => [...entries.values()]),
    );
  }

  private start(): void {
    this.timer ??= setTimeout(() => void this.goOn(), collectingTime);
  }

  private async goOn(): Promise<void> {
    const isWritten = await this.writeBatch(shelvesAtOnce);
    this.timer = undefined;
    if (isWritten && this.waiting.size) this.start();
  }

  private async writeBatch(length: number): Promise<boolean> {
    const batch = new Map([...this.waiting].slice(0, length));
    if (!batch.size) return true;
    batch.forEach((_entries, shelf) => this.waiting.delete(shelf));
    const writing = this.tryToWrite(batch);
    this.running.set(writing, batch);
    const isWritten = await writing;
    this.running.delete(writing);
    return isWritten;
  }

  private async tryToWrite(batch: Changes): Promise<boolean> {
    try {
      await this.write(batch);
      return true;
    } catch (error) {
      console.warn(
        'The browser could not store the latest changes; they are tried again with the next ones.',
        String(error),
      );
      for (const [shelf, entries] of batch) {
        this.waiting.set(shelf, new Map([...entries, ...(this.waiting.get(shelf) ?? [])]));
      }
      return false;
    }
  }
}
