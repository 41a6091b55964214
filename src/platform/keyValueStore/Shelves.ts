import type { StoredValue } from './types';

export type Shelf = Map<string, StoredValue>;

/** Few enough to be read in a moment, many enough that a change rewrites little. */
const count = 256;

function numberOf(key: string): number {
  let hash = 0;
  for (let index = 0; index < key.length; index++) hash = (hash * 31 + key.charCodeAt(index)) | 0;
  return (hash >>> 0) % count;
}

/**
 * The browser's database takes long over many small records: 20,000 photos would hold up the start. So values
 * are kept on shelves, one record each, chosen by the key.
 */
export class Shelves {
  private readonly shelves = new Map<string, Shelf>();

  idOf(store: string, key: string): string {
    return `${store}/${numberOf(key)}`;
  }

  get(id: string): Shelf | undefined {
    return this.shelves.get(id);
  }

  /** `undefined` removes the key. */
  set(store: string, key: string, value: StoredValue | undefined): void {
    const id = this.idOf(store, key);
    const shelf = this.shelves.get(id) ?? new Map<string, StoredValue>();
    if (value === undefined) shelf.delete(key);
    else shelf.set(key, value);
    this.shelves.set(id, shelf);
  }
}
