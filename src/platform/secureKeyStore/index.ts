import { getRandomBytes } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK, getItem, setItem } from 'expo-secure-store';
import type { SecureKeyStore } from './types';

const name = 'storage-encryption-key';
// Background runs need the key while the phone is locked.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK };

const toHex = (bytes: Uint8Array) => Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
const fromHex = (text: string) => Uint8Array.from(text.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));

let key: Uint8Array | undefined;

function readOrCreate(): Uint8Array {
  const stored = getItem(name, options);
  if (stored) return fromHex(stored);
  const created = getRandomBytes(32);
  setItem(name, toHex(created), options);
  return created;
}

export const secureKeyStore: SecureKeyStore = {
  load: () => Promise.resolve(),
  getEncryptionKey() {
    key ??= readOrCreate();
    return key;
  },
  getRandomBytes,
};
