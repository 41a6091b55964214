import { openDB } from 'idb';
import type { SecureKeyStore } from './types';

const name = 'storage-encryption-key';

/** Lasts for this visit only when the browser gives no access to its database. */
const visitKey = crypto.getRandomValues(new Uint8Array(32));
let key: Uint8Array | undefined;

async function readOrCreate(): Promise<Uint8Array> {
  if (!globalThis.indexedDB) return visitKey;
  try {
    const database = await openDB('secure-keys', 1, { upgrade: (db) => void db.createObjectStore('keys') });
    // One transaction for both, so that two pages opened at once agree on one key.
    const transaction = database.transaction('keys', 'readwrite');
    const stored: unknown = await transaction.store.get(name);
    if (!(stored instanceof Uint8Array)) await transaction.store.put(visitKey, name);
    await transaction.done;
    database.close();
    return stored instanceof Uint8Array ? stored : visitKey;
  } catch {
    return visitKey;
  }
}

export const secureKeyStore: SecureKeyStore = {
  async load() {
    key ??= await readOrCreate();
  },
  getEncryptionKey: () => key ?? visitKey,
  getRandomBytes: (length) => crypto.getRandomValues(new Uint8Array(length)),
};
