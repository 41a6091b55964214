/** Addresses of the app's own files. The service worker answers them, so image views can show them. */
export const documentFolder = '/device-files/';

/** The browser's cache storage serves as a folder: one entry an address, kept until it is deleted. */
export const openDocuments = (): Promise<Cache> => caches.open('device-files');
