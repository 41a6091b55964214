import { createMMKV, type MMKV } from 'react-native-mmkv';
import { fromTypedText, toTypedText } from './typedText';
import type { KeyValueStore, KeyValueStores, StoredValue } from './types';

export type { KeyValueStore, StoredValue } from './types';

class PhoneStore implements KeyValueStore {
  constructor(private readonly file: MMKV) {}

  set(key: string, value: StoredValue): void {
    this.file.set(key, toTypedText(value));
  }

  getString(key: string): string | undefined {
    const value = this.read(key);
    return typeof value === 'string' ? value : undefined;
  }

  getNumber(key: string): number | undefined {
    const value = this.read(key);
    return typeof value === 'number' ? value : undefined;
  }

  getBoolean(key: string): boolean | undefined {
    const value = this.read(key);
    return typeof value === 'boolean' ? value : undefined;
  }

  remove(key: string): void {
    this.file.remove(key);
  }

  getAllKeys(): string[] {
    return this.file.getAllKeys();
  }

  clearAll(): void {
    this.file.clearAll();
  }

  private read(key: string): StoredValue | undefined {
    const text = this.file.getString(key);
    return text === undefined ? undefined : fromTypedText(text);
  }
}

const opened = new Map<string, PhoneStore>();

export const keyValueStores: KeyValueStores = {
  load: () => Promise.resolve(),
  open(name) {
    // By default, a store of which a part is damaged is emptied.
    const store = opened.get(name) ?? new PhoneStore(createMMKV({ id: name, recoveryStrategy: 'recover-on-error' }));
    opened.set(name, store);
    return store;
  },
  flush: () => Promise.resolve(),
};
