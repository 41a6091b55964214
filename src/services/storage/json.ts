import { isRecord } from '@/common/isRecord';
import type { KeyValueStore } from '@/platform/keyValueStore';

/** Nothing when the key is absent or its text does not parse: a damaged value must not stop a start. */
export function readJson(store: KeyValueStore, key: string): unknown {
  const text = store.getString(key);
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

export function readList<Item = unknown>(store: KeyValueStore, key: string): Item[] {
  const value = readJson(store, key);
  return Array.isArray(value) ? value : [];
}

export function readRecord(store: KeyValueStore, key: string): Record<string, unknown> {
  const value = readJson(store, key);
  return isRecord(value) ? value : {};
}

export const writeJson = (store: KeyValueStore, key: string, value: unknown): void =>
  store.set(key, JSON.stringify(value));
