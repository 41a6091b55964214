import { isRecord } from '@/common/isRecord';
import type { KeyValueStore } from '@/platform/keyValueStore';
import { KeyValueStorageUtil } from './KeyValueStorageUtil';
import { readJson, writeJson } from './json';

/**
 * Moves what somebody did before signing in into their own store. Lists and records under one key are joined,
 * so that nothing is lost of either.
 */
export function mergeUserStores(from: KeyValueStore, to: KeyValueStore, exceptKeys: readonly string[]): void {
  const joined = from
    .getAllKeys()
    .filter((key) => !exceptKeys.includes(key) && to.getString(key) !== undefined)
    .map((key) => [key, join(readJson(from, key), readJson(to, key))] as const);
  KeyValueStorageUtil.moveAllKeys(from, to, exceptKeys);
  joined.forEach(([key, value]) => value !== undefined && writeJson(to, key, value));
}

/** Nothing when the two are no lists and no records of the same kind; the newer value then replaces the older. */
function join(newer: unknown, older: unknown): unknown {
  if (Array.isArray(newer) && Array.isArray(older)) {
    const known = new Set(newer.map(idOf));
    return [...newer, ...older.filter((item) => !known.has(idOf(item)))];
  }
  return isRecord(newer) && isRecord(older) ? { ...older, ...newer } : undefined;
}

const idOf = (item: unknown): unknown => (isRecord(item) ? item['id'] : item);
