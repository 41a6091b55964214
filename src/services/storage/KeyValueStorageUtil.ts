import type { KeyValueStore } from '@/platform/keyValueStore';

export const KeyValueStorageUtil = {
  /** Copies every key but `exceptKeys` with its type. Keys of the same name in `to` are overwritten. */
  moveAllKeys(from: KeyValueStore, to: KeyValueStore, exceptKeys: readonly string[] = []): void {
    for (const key of from.getAllKeys()) {
      if (exceptKeys.includes(key)) continue;
      const value = from.getString(key) ?? from.getNumber(key) ?? from.getBoolean(key);
      if (value !== undefined) to.set(key, value);
    }
  },
};
