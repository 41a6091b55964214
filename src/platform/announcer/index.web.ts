import type { Announce } from './types';

/** In milliseconds. Screen readers hear only what is added to a place that they know, and this one comes with its first text. */
const introduction = 100;
/** In milliseconds. Screen readers have taken a text over long before. */
const lifetime = 5000;

const host = document.createElement('div');
host.style.cssText = 'position: absolute; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
const words = document.createElement('div');
words.setAttribute('aria-live', 'polite');
// Closed, so that whoever looks for a text in the page finds only the one that is seen.
host.attachShadow({ mode: 'closed' }).append(words);
document.body.append(host);

export const announce: Announce = (text) => {
  // A line of its own: the same text again would be no change.
  const line = document.createElement('div');
  line.textContent = text;
  setTimeout(() => words.append(line), introduction);
  setTimeout(() => line.remove(), lifetime);
};

/** Browsers say what comes with the role "alert". */
export const announceAlert: Announce = () => {};
