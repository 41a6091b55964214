import { Utilities } from '@/common/Utilities';
import type { StoredValue } from './types';

export interface Entry {
  readonly store: string;
  readonly key: string;
  /** `undefined` stands for a removed key. */
  readonly value: StoredValue | undefined;
}

/** In milliseconds. */
const collectingTime = 100;

/**
 * Collects changes and keeps them in batches, one at a time: while one is being written, the next fills up.
 * A batch that could not be written goes out again with the next change, unless newer values replaced its own.
 */
export class WriteBehind {
  private waiting = new Map<string, Entry>();
  private running: Promise<void> | undefined;

  constructor(private readonly write: (entries: readonly Entry[]) => Promise<void>) {}

  add(entry: Entry): void {
    this.waiting.set(JSON.stringify([entry.store, entry.key]), entry);
    void this.start();
  }

  async flush(): Promise<void> {
    await this.running;
    if (this.waiting.size) await this.start();
  }

  /** Hands out what waits right away, for a page that may never get another turn. */
  writeNow(): void {
    if (this.waiting.size) void this.writeBatch();
  }

  private start(): Promise<void> {
    this.running ??= this.run().finally(() => (this.running = undefined));
    return this.running;
  }

  private async run(): Promise<void> {
    while (this.waiting.size) {
      // Long work changes a value every few milliseconds, and each batch costs the screen about one.
      await Utilities.sleep(collectingTime);
      if (!(await this.writeBatch())) return;
    }
  }

  private async writeBatch(): Promise<boolean> {
    const batch = this.waiting;
    this.waiting = new Map();
    try {
      await this.write([...batch.values()]);
      return true;
    } catch (error) {
      console.warn(
        'The browser could not store the latest changes; they are tried again with the next ones.',
        String(error),
      );
      this.waiting = new Map([...batch, ...this.waiting]);
      return false;
    }
  }
}
