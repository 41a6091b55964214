/** Pages can't empty the browser's own cache, which asks again for what has changed. */
export const clearPictureCache = (): Promise<void> => Promise.resolve();
