import { redactPrivateData } from '@/common/redactPrivateData';
import type { KeyValueStore } from '@/platform/keyValueStore';

/** One console line with all keys and values of a store. */
export function printStore(title: string, store: KeyValueStore): void {
  const entries = store.getAllKeys().map((key) => ({
    key,
    value:
      key === 'authToken'
        ? '***'
        : redactPrivateData(store.getString(key) ?? store.getNumber(key) ?? store.getBoolean(key)),
  }));
  console.log(title, entries);
}
