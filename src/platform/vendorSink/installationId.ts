import { keyValueStores } from '@/platform/keyValueStore';

/** The id that a vendor's SDK would give this installation; it stays the same. */
export function installationIdFor(facility: string): string {
  const store = keyValueStores.open('vendor-sink');
  const stored = store.getString(facility);
  if (stored) return stored;
  const id = `${facility}-${Date.now().toString(36)}${Math.random().toString(36).slice(2, 10)}`;
  store.set(facility, id);
  return id;
}
