import type { MMKV } from 'react-native-mmkv';
import { fromTypedText, toTypedText } from './typedText';
import type { KeyValueStore, StoredValue } from './types';

export type PhoneFile = Pick<MMKV, 'set' | 'getString' | 'remove' | 'getAllKeys' | 'clearAll' | 'trim'>;

/** A file of the phone, and in memory what a full phone refuses, until `writeHeld` finds room for it. */
export class PhoneStore implements KeyValueStore {
  /** `undefined` stands for a removed key: the file needs room to note that, too. */
  private readonly held = new Map<string, StoredValue | undefined>();
  /**
   * Nothing as long as this is worth a try before the next `writeHeld`: photos are stored by the thousand, and a large
   * file takes a while to find out that it can't grow.
   */
  private refusedLength = Infinity;

  constructor(private readonly file: PhoneFile) {}

  set(key: string, value: StoredValue): void {
    this.write(key, value);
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
    this.write(key, undefined);
  }

  getAllKeys(): string[] {
    const keys = new Set(this.file.getAllKeys());
    this.held.forEach((value, key) => (value === undefined ? keys.delete(key) : keys.add(key)));
    return [...keys];
  }

  clearAll(): void {
    this.held.clear();
    this.file.clearAll();
  }

  /** Tries again what is held. Answers the keys for which there still is no room. */
  writeHeld(): string[] {
    if (this.held.size) {
      // Closes the gaps in the file. One that found no room at all when it was opened is opened anew.
      this.file.trim();
      this.refusedLength = Infinity;
      this.held.forEach((value, key) => this.write(key, value));
    }
    return [...this.held.keys()];
  }

  private read(key: string): StoredValue | undefined {
    if (this.held.has(key)) return this.held.get(key);
    const text = this.file.getString(key);
    return text === undefined ? undefined : fromTypedText(text);
  }

  private write(key: string, value: StoredValue | undefined): void {
    const text = value === undefined ? undefined : toTypedText(value);
    const length = text?.length ?? 0;
    // It may be in there although it is refused: an earlier value that is put back, or a key that was never there.
    if ((length < this.refusedLength && this.isTaken(key, text)) || this.file.getString(key) === text) {
      this.held.delete(key);
      return;
    }
    this.held.set(key, value);
    this.refusedLength = Math.min(this.refusedLength, length);
  }

  private isTaken(key: string, text: string | undefined): boolean {
    if (text === undefined) return this.file.remove(key);
    try {
      this.file.set(key, text);
      return true;
    } catch {
      return false;
    }
  }
}
