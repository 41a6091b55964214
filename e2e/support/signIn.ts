import type { Page } from 'playwright-core';

/** Signs Anna in, on the screen for that; the app goes on to where she was asked. */
export async function signIn(page: Page): Promise<void> {
  await page.locator('input[type=email]').last().fill('anna@example.com');
  const password = page.locator('input[type=password]').last();
  await password.fill('sunflower');
  await password.press('Enter');
  await page.waitForURL(({ pathname }) => pathname !== '/sign-in');
}
