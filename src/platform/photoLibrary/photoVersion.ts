/**
 * Image views keep pictures by their addresses. A photo's address therefore ends with the time of its last change, or
 * one that was edited would go on being shown as it was.
 */
export const addVersion = (uri: string, modificationTime: number): string => `${uri}#${modificationTime}`;

/** For everything on iPhones but Expo's image view: it takes the end of the address for a part of the photo's id. */
export const removeVersion = (uri: string): string => (uri.startsWith('ph://') ? uri.replace(/#.*/, '') : uri);
