import type { Page } from 'playwright-core';

interface HeldRequests {
  /** Resolves when the first one waits. */
  readonly areThere: Promise<void>;
  release(): void;
}

/** Lets so many requests to the address pass and holds the others on the line. */
export async function holdRequests(page: Page, address: string, passing = 0): Promise<HeldRequests> {
  let announce = (): void => undefined;
  let release = (): void => undefined;
  const areThere = new Promise<void>((resolve) => (announce = resolve));
  const areReleased = new Promise<void>((resolve) => (release = resolve));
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
