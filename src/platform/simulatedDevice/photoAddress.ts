import type { StoredPhoto } from './LibraryStorage';

/** The service worker answers all addresses below these. */
export const photoFolder = '/device-photos/';
/** Width of the stored small pictures: enough for a grid of three columns on a dense screen. */
export const thumbnailWidth = 256;

const albumPrefix = 'album-';

/** The id holds the title itself, in the letters that an address may have. */
export function albumIdOf(title: string): string {
  const bytes = Array.from(new TextEncoder().encode(title), (byte) => String.fromCharCode(byte)).join('');
  return albumPrefix + btoa(bytes).replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');
}

export function albumTitleOf(albumId: string): string {
  const bytes = atob(albumId.slice(albumPrefix.length).replaceAll('-', '+').replaceAll('_', '/'));
  return new TextDecoder().decode(Uint8Array.from(bytes, (character) => character.charCodeAt(0)));
}

/** Without a width it is the address of the file as it was added. */
export function photoAddress({ id, revision }: Pick<StoredPhoto, 'id' | 'revision'>, width?: number): string {
  const query = [width && `w=${width}`, revision && `v=${revision}`].filter(Boolean).join('&');
  return photoFolder + id + (query && `?${query}`);
}
