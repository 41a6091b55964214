import { photoFolder } from './photoAddress';

const openCopies = () => caches.open('device-photo-copies');
/** Some 100 MB of large ones. */
const mostCopies = 150;

const running = new Map<string, Promise<Blob>>();

/**
 * Large pictures take up to a second to make, and screens ask for them again and again. `make` is called only for an
 * address without a copy, and once for all who ask at the same time.
 */
export function copyOf(address: string, make: () => Promise<Blob>): Promise<Blob> {
  const known = running.get(address);
  if (known) return known;
  const copy = readOrMake(address, make).finally(() => running.delete(address));
  running.set(address, copy);
  return copy;
}

async function readOrMake(address: string, make: () => Promise<Blob>): Promise<Blob> {
  const copies = await openCopies();
  const kept = await copies.match(address);
  if (kept) return kept.blob();
  const picture = await make();
  // Without room for it, it is made anew the next time.
  await copies.put(address, new Response(picture)).catch(() => undefined);
  const addresses = await copies.keys();
  await Promise.all(addresses.slice(0, -mostCopies).map((oldest) => copies.delete(oldest)));
  return picture;
}

/** Nothing of a deleted photo stays behind. */
export async function deleteCopies(photoIds: readonly string[]): Promise<void> {
  const copies = await openCopies();
  await Promise.all(photoIds.map((id) => copies.delete(photoFolder + id, { ignoreSearch: true })));
}
