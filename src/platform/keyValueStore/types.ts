export type StoredValue = string | number | boolean;

/** One named store. A value is read back only as the type under which it was stored. */
export interface KeyValueStore {
  set(key: string, value: StoredValue): void;
  getString(key: string): string | undefined;
  getNumber(key: string): number | undefined;
  getBoolean(key: string): boolean | undefined;
  remove(key: string): void;
  getAllKeys(): string[];
  clearAll(): void;
}

export interface KeyValueStores {
  /** Fills the stores. Nothing may be read before; where the phone reads at once, this is done at once. */
  load(): Promise<void>;
  /** All handles on one name see the same values. */
  open(name: string): KeyValueStore;
  /**
   * Resolves once everything set so far, in all stores or in the named one, would survive the end of the process, all but
   * the keys that it answers: for these there is no room. They stay in memory and are tried again.
   */
  flush(name?: string): Promise<readonly string[]>;
}
