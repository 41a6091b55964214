import { keyValueStores } from '@/platform/keyValueStore';
import { secureKeyStore } from '@/platform/secureKeyStore';

/**
 * In the browser, what is stored can be read only after this has ended; the app's entry waits for it before it
 * loads anything that makes services. Phones read at once and need not wait.
 */
export async function prepareStorage(): Promise<void> {
  await Promise.all([keyValueStores.load(), secureKeyStore.load()]);
}
