import type { Page } from 'playwright-core';

/** The next request to the address arrives at the back end and does its work; only the answer gets lost. */
export const loseAnswer = (page: Page, address: string): Promise<unknown> =>
  page.route(
    address,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
