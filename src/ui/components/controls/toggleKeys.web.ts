import type { KeyboardEvent } from 'react';

/** The space bar ticks a box in the browser; left alone it would scroll the page. */
export const toggleKeys = (toggle: () => void): object => ({
  onKeyDown(event: KeyboardEvent) {
    if (event.key !== ' ') return;
    event.preventDefault();
    toggle();
  },
});
