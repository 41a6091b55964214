/** Addresses of the app's own files. The service worker answers them, so image views can show them. */
export const documentFolder = '/device-files/';

/** The browser's cache storage serves as a folder: one entry an address, kept until it is deleted. */
export const openDocuments = (): Promise<Cache> => caches.open('device-files');

/** The file of the app or of the device at the address, or nothing. */
export async function readFile(uri: string): Promise<Response | undefined> {
  if (uri.startsWith(documentFolder)) return (await openDocuments()).match(uri);
  // An address that a page made for a picture fails once the picture was given up.
  const response = await fetch(uri).catch(() => undefined);
  return response?.ok ? response : undefined;
}
