import type { EndOfWayBack } from './types';

/** In milliseconds. A browser that has nowhere to go says nothing. */
const longestWay = 300;

export const endOfWayBack: EndOfWayBack = () =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      window.removeEventListener('popstate', end);
      resolve();
    };
    const timer = setTimeout(end, longestWay);
    window.addEventListener('popstate', end);
  });
