import { mkdtempSync, rmSync } from 'node:fs';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { createBackend } from '../../backend/createBackend';

export interface OpenApp {
  readonly page: Page;
  readonly address: string;
  /** What the page wrote to the console as an error, and what it threw. */
  readonly errors: string[];
  close(): Promise<void>;
}

/** The built app in a fresh browser, with a back end of its own. Up to 600 pixels wide it is a phone with touch. */
export async function openApp(
  size = { width: 390, height: 844 },
  appFolder = process.env.APP_FOLDER ?? 'dist',
  /** Decides about the region of the shop. */
  locale = 'en-GB',
): Promise<OpenApp> {
  const stateFolder = mkdtempSync(join(tmpdir(), 'app-state-'));
  const server = createBackend({ stateFolder, appFolder, reset: true });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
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
  await page.goto(address);
  return {
    page,
    address,
    errors,
    async close() {
      await browser.close();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
      rmSync(stateFolder, { recursive: true, force: true });
    },
  };
}
