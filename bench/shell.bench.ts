import { afterAll, beforeAll } from 'vitest';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { longestFrame } from './support/longestFrame';
import { row } from './support/measure';

let app: OpenApp;
beforeAll(async () => {
  app = await openApp();
  await app.page.waitForFunction(() => window.device);
  await app.page.evaluate(() => window.device?.setAccess('all'));
});
afterAll(() => app?.close());

const noticed = { comparedWith: 'a frame that nobody notices', reference: 50, limit: 1 };
/** Longer than the slowest of the movements. */
const movement = 1000;

/** Opens the app and waits until nothing is loaded in the background any more. */
async function rest(path: string): Promise<void> {
  const { page, address } = app;
  await page.goto(address + path);
  await page.waitForFunction(() => window.device);
  await page.waitForTimeout(5000);
}

row('Longest frame while the drawer opens and closes, processor slowed 4 times', async () => {
  const { page } = app;
  await rest('/');
  const menu = page.getByRole('button', { name: 'Open menu' }).last();
  const figure = await longestFrame(page, async () => {
    await menu.tap();
    await page.waitForTimeout(movement);
    await page.touchscreen.tap(380, 500);
    await page.waitForTimeout(movement);
  });
  return { figure, ...noticed };
});

row('Longest frame while a sheet opens and closes, processor slowed 4 times', async () => {
  const { page } = app;
  await rest('/product-card/51');
  const choose = page.getByRole('button', { name: 'Select product variant' });
  const figure = await longestFrame(page, async () => {
    await choose.tap();
    await page.waitForTimeout(movement);
    await page.getByRole('button', { name: 'close', exact: true }).tap();
    await page.waitForTimeout(movement);
  });
  return { figure, ...noticed };
});
