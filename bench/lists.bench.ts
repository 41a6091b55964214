import { afterAll, beforeAll } from 'vitest';
import { keepProjects } from '../e2e/support/keepProjects';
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

/** Down through a good part of the list and back. */
async function scroll(firstRow: string | RegExp) {
  const { page } = app;
  await page.getByText(firstRow).first().waitFor();
  await page.waitForTimeout(2000);
  // Chromium's made-up finger doesn't move the page.
  const gesture = { x: 195, y: 600, speed: 1500, gestureSourceType: 'mouse' } as const;
  const figure = await longestFrame(page, async (session) => {
    await session.send('Input.synthesizeScrollGesture', { ...gesture, yDistance: -4000 });
    await session.send('Input.synthesizeScrollGesture', { ...gesture, yDistance: 4000 });
  });
  return { figure, comparedWith: 'a frame that nobody notices', reference: 50, limit: 1 };
}

row('Longest frame while 200 kept projects scroll, processor slowed 4 times', async () => {
  const { page, address } = app;
  await keepProjects(
    page,
    Array.from({ length: 200 }, (_, index) => `Classic photobook ${index}`),
  );
  await page.goto(`${address}/my-projects`);
  return scroll('Classic photobook 199');
});

row('Longest frame while 200 purchases scroll, processor slowed 4 times', async () => {
  const { page, address } = app;
  const email = 'anna@example.com';
  await fetch(`${address}/control/purchases`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ email, count: 200 }),
  });
  await page.goto(`${address}/sign-in?redirect=/purchases`);
  await page.getByLabel('Email').last().fill(email);
  await page.locator('input[type=password]').last().fill('sunflower');
  await page.locator('input[type=password]').last().press('Enter');
  return scroll(/^K\d+/);
});
