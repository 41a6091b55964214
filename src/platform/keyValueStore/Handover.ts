import type { Entry } from './WriteBehind';

/** What one page left. */
export interface Legacy {
  readonly key: string;
  readonly entries: readonly Entry[];
}

/**
 * Browsers may drop what a page writes to their database while it closes. So it also leaves these changes in the small
 * storage that writes at once, for the next page, or another one that is open, to take over.
 */
export class Handover {
  /** Pages that close together must not overwrite each other's. */
  private readonly ownKey: string;

  constructor(
    private readonly prefix: string,
    private readonly getStorage = () => localStorage,
  ) {
    this.ownKey = `${prefix}/${performance.timeOrigin}`;
  }

  /** Replaces what this page left before. */
  leave(entries: readonly Entry[]): void {
    if (!entries.length) {
      this.remove(this.ownKey);
      return;
    }
    try {
      this.getStorage().setItem(this.ownKey, JSON.stringify(entries));
    } catch {
      // Too much for this storage, or none. The database may still get them.
    }
  }

  read(): Legacy[] {
    try {
      const storage = this.getStorage();
      return Object.keys(storage).flatMap((key) => this.parse(key, storage.getItem(key)) ?? []);
    } catch {
      return [];
    }
  }

  parse(key: string | null, text: string | null): Legacy | undefined {
    if (!text || !key?.startsWith(`${this.prefix}/`)) return undefined;
    return { key, entries: JSON.parse(text) as Entry[] };
  }

  remove(key: string): void {
    try {
      this.getStorage().removeItem(key);
    } catch {
      // Then nothing was left either.
    }
  }
}
