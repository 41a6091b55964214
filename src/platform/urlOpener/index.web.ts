import type { UrlOpener } from './types';

export const urlOpener: UrlOpener = {
  // A browser doesn't tell which other schemes it knows, and those of phones it mostly doesn't.
  canOpen: (url) => Promise.resolve(/^(https?|mailto|tel):/i.test(url)),
  open(url) {
    window.open(url, '_blank', 'noopener');
    return Promise.resolve();
  },
};
