import type { Page } from 'playwright-core';
import { onTestFinished } from 'vitest';

interface HeldRequests {
  /** Resolves when the first one waits. */
  readonly areThere: Promise<void>;
  release(): void;
}

/** Lets so many requests to the address pass and holds the others on the line, at most until the test ends. */
export async function holdRequests(page: Page, address: string, passing = 0): Promise<HeldRequests> {
  let announce = (): void => undefined;
  let release = (): void => undefined;
  const areThere = new Promise<void>((resolve) => (announce = resolve));
  const areReleased = new Promise<void>((resolve) => (release = resolve));
  // One that fails before would hold up all tests after it as well.
  onTestFinished(release);
  let count = 0;
  await page.route(address, async (route) => {
    count += 1;
    if (count > passing) {
      announce();
      await areReleased;
    }
    await route.continue();
  });
  return { areThere, release };
}
