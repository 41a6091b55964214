import { openApp } from '../e2e/support/openApp';
import { longestFrame } from './support/longestFrame';
import { row } from './support/measure';

row('Smart photo list: scroll 500 tiles, slowed 4 times', async () => {
  const app = await openApp();
  const { page, address } = app;
  try {
    await page.waitForFunction(() => window.device);
    await page.evaluate(async () => {
      await window.device?.setAccess('all');
      await window.device?.loadSamples(600);
    });
    await page.goto(`${address}/sign-in`);
    await page.getByLabel('Email', { exact: true }).fill('anna@example.com');
    await page.getByLabel('Password', { exact: true }).fill('sunflower');
    await page.getByLabel('Password', { exact: true }).press('Enter');
    await page.waitForURL((url) => url.pathname !== '/sign-in');
    await page.goto(`${address}/debug/smart-photo-list`);
    const grid = page.getByTestId('photo-grid');
    await grid.getByRole('button').first().waitFor();
    // Until nothing is loaded in the background any more.
    await page.waitForTimeout(5000);
    const figure = await longestFrame(page, () =>
      grid.evaluate(async (element) => {
        for (let frame = 0; frame < 200; frame += 1) {
          element.scrollTop += 50;
          await new Promise(requestAnimationFrame);
        }
      }),
    );
    return { figure, comparedWith: 'the longest frame allowed', reference: 50, limit: 1 };
  } finally {
    await app.close();
  }
});
