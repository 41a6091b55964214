import { phoneLibrary } from './phoneLibrary';
import type { PhotoLibrary } from './types';

export type * from './types';
export { photoUriOf } from './phoneLibrary';
export { recentAlbumId } from './recentAlbumId';

export const photoLibrary: PhotoLibrary = phoneLibrary;

/** The system scales pictures by itself, so every size has the same address. */
export const photoUriAt = (uri: string, _width: number): string => uri;
/** Lets the person put photos on the device. Phones have a camera for that. */
export const addPhotos: (() => void) | undefined = undefined;
/** Pictures can be shown from the start. */
export const ready = (): Promise<void> => Promise.resolve();
