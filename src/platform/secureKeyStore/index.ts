import { bytesToHex, hexToBytes } from '@noble/ciphers/utils.js';
import { getRandomBytes } from 'expo-crypto';
import { AFTER_FIRST_UNLOCK, getItem, setItem } from 'expo-secure-store';
import type { SecureKeyStore } from './types';

const name = 'storage-encryption-key';
// Background runs need the key while the phone is locked.
const options = { keychainAccessible: AFTER_FIRST_UNLOCK };

let key: Uint8Array | undefined;

function readOrCreate(): Uint8Array {
  const stored = getItem(name, options);
  if (stored) return hexToBytes(stored);
  const created = getRandomBytes(32);
  setItem(name, bytesToHex(created), options);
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
