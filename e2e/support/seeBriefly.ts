import type { Page } from 'playwright-core';

/**
 * Sees a text that goes by itself. The page looks for it, from now on: a look from outside may come too late. So this
 * starts before whatever shows the text.
 */
export const seeBriefly = (page: Page, text: string, options?: { timeout: number }): Promise<unknown> =>
  page.waitForFunction((wanted) => document.body.textContent.includes(wanted), text, options);
