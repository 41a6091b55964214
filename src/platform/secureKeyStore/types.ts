/** Keys that encrypt what the app stores. They are kept apart from it. */
export interface SecureKeyStore {
  /** Must have ended before the first key is asked for. */
  load(): Promise<void>;
  /** 32 random bytes, the same ones at every start. Throws while the phone withholds its key store. */
  getEncryptionKey(): Uint8Array;
  getRandomBytes(length: number): Uint8Array;
}
