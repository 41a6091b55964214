import { chromium, type Page } from 'playwright-core';
import { startTestBackend } from '../../backend/testBackend';

export interface OpenApp {
  readonly page: Page;
  readonly address: string;
  /** What the page wrote to the console as an error, and what it threw. */
  readonly errors: string[];
  close(): Promise<void>;
}

/** By far the longest wait, while other browsers start as well. The hook that waits for it ends it in time. */
export const firstStart = { timeout: 0 };

/** The built app in a fresh browser, with a back end of its own. Up to 600 pixels wide it is a phone with touch. */
export async function openApp(
  size = { width: 390, height: 844 },
  appFolder = process.env.APP_FOLDER ?? 'dist',
  /** Decides about the region of the shop. */
  locale = 'en-GB',
): Promise<OpenApp> {
  const { origin: address, stop } = await startTestBackend({ appFolder });
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM, args: ['--no-sandbox'] });
  const isPhone = size.width < 600;
  const options = { viewport: size, hasTouch: isPhone, isMobile: isPhone, locale };
  // In a context of its own, where a test can open further tabs.
  const page = await (await browser.newContext(options)).newPage();
  const errors: string[] = [];
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(message.text());
  });
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  await page.goto(address, firstStart);
  return {
    page,
    address,
    errors,
    async close() {
      await browser.close();
      await stop();
    },
  };
}
