import type { StoredValue } from './types';

export interface Shelf {
  readonly store: string;
  readonly values: Map<string, StoredValue>;
}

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

  get(id: string): Shelf | undefined {
    return this.shelves.get(id);
  }

  /** `undefined` removes the key. Answers the id of the shelf. */
  set(store: string, key: string, value: StoredValue | undefined): string {
    const id = `${store}/${numberOf(key)}`;
    const shelf = this.shelves.get(id) ?? { store, values: new Map<string, StoredValue>() };
    if (value === undefined) shelf.values.delete(key);
    else shelf.values.set(key, value);
    this.shelves.set(id, shelf);
    return id;
  }
}
