import { BrowserStorage } from './BrowserStorage';
import { DeviceLibrary } from './DeviceLibrary';
import { MemoryStorage } from './LibraryStorage';
import { SystemPrompts } from './SystemPrompts';

export const systemPrompts = new SystemPrompts();

/** The one library of the page. Tests outside a browser get one that keeps nothing. */
export const deviceLibrary = new DeviceLibrary(
  globalThis.indexedDB ? new BrowserStorage() : new MemoryStorage(),
  systemPrompts,
);
