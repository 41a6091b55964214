import type { UrlOpener } from './types';

/** A browser doesn't tell which other schemes it knows, and those of phones it mostly doesn't. */
const isKnown = (url: string) => /^(https?|mailto|tel):/i.test(url);

export const urlOpener: UrlOpener = {
  canOpen: (url) => Promise.resolve(isKnown(url)),
  async open(url) {
    if (!isKnown(url)) throw new Error('The browser opens no address of this kind');
    window.open(url, '_blank', 'noopener');
  },
};
