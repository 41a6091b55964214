import type { Page } from 'playwright-core';

/**
 * In milliseconds by the page's own clock: what the page has begun before, and what takes it less time, is over then,
 * however slow the machine is.
 */
export const passTime = (page: Page, duration: number): Promise<void> =>
  page.evaluate((time) => new Promise((resolve) => setTimeout(resolve, time)), duration);
