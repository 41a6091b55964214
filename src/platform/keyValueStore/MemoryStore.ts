import type { KeyValueStore, StoredValue } from './types';

/** The values of one store in memory. Tells every change to its owner, which keeps it. */
export class MemoryStore implements KeyValueStore {
  private readonly values = new Map<string, StoredValue>();

  constructor(private readonly onChange: (key: string, value: StoredValue | undefined) => void) {}

  set(key: string, value: StoredValue): void {
    if (this.values.get(key) === value) return;
    this.values.set(key, value);
    this.onChange(key, value);
  }

  getString(key: string): string | undefined {
    const value = this.values.get(key);
    return typeof value === 'string' ? value : undefined;
  }

  getNumber(key: string): number | undefined {
    const value = this.values.get(key);
    return typeof value === 'number' ? value : undefined;
  }

  getBoolean(key: string): boolean | undefined {
    const value = this.values.get(key);
    return typeof value === 'boolean' ? value : undefined;
  }

  remove(key: string): void {
    if (!this.values.delete(key)) return;
    this.onChange(key, undefined);
  }

  getAllKeys(): string[] {
    return [...this.values.keys()];
  }

  clearAll(): void {
    this.getAllKeys().forEach((key) => this.remove(key));
  }

  /** Takes over a value that is kept already. `undefined` removes the key. */
  apply(key: string, value: StoredValue | undefined): void {
    if (value === undefined) this.values.delete(key);
    else this.values.set(key, value);
  }
}
