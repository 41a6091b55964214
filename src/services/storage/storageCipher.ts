import { xchacha20poly1305 } from '@noble/ciphers/chacha.js';
import { bytesToHex, bytesToUtf8, hexToBytes, managedNonce, utf8ToBytes } from '@noble/ciphers/utils.js';
import { secureKeyStore } from '@/platform/secureKeyStore';

const createCipher = managedNonce(xchacha20poly1305, (length = 0) => secureKeyStore.getRandomBytes(length));

/** Encrypts what the app stores but nobody may read from the device. The key is kept apart from the texts. */
export const storageCipher = {
  encrypt: (text: string): string =>
    bytesToHex(createCipher(secureKeyStore.getEncryptionKey()).encrypt(utf8ToBytes(text))),

  /** Nothing when the text was changed, or was encrypted with a key that is gone. */
  decrypt(text: string): string | undefined {
    try {
      return bytesToUtf8(createCipher(secureKeyStore.getEncryptionKey()).decrypt(hexToBytes(text)));
    } catch {
      return undefined;
    }
  },
};
