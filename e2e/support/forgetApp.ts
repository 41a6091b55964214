import type { Page } from 'playwright-core';

/**
 * Leaves the app as after its installation; the page shows none afterwards. The phone's photos and what the app may see
 * of them stay.
 */
export async function forgetApp(page: Page): Promise<void> {
  // A page of the same origin on which nothing writes to the stores any more.
  await page.goto(new URL('/control/health', page.url()).href);
  await page.evaluate(
    () =>
      new Promise((resolve, reject) => {
        localStorage.clear();
        const request = indexedDB.deleteDatabase('key-value-stores-quillmere');
        request.addEventListener('success', resolve);
        request.addEventListener('error', reject);
      }),
  );
}
