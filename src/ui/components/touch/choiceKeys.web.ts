import type { KeyboardEvent } from 'react';

/** The space bar ticks a box and chooses one of several in the browser; left alone it would scroll the page. */
export const choiceKeys: object = {
  onKeyDown(event: KeyboardEvent<HTMLElement>) {
    if (event.key !== ' ') return;
    event.preventDefault();
    event.currentTarget.click();
  },
};
