import { afterAll, beforeAll } from 'vitest';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { row } from './support/measure';

let app: OpenApp;
beforeAll(async () => {
  app = await openApp();
  await app.page.waitForFunction(() => window.device);
  await app.page.evaluate(() => window.device?.setAccess('all'));
  await app.page.reload();
});
afterAll(() => app?.close());

/** In milliseconds, while `act` and the movement that it starts go on. */
async function getLongestFrame(act: () => Promise<void>): Promise<number> {
  const { page } = app;
  const longest = page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        const start = performance.now();
        let [last, max] = [start, 0];
        const measure = (now: number) => {
          max = Math.max(max, now - last);
          last = now;
          if (now - start < 1000) requestAnimationFrame(measure);
          else resolve(max);
        };
        requestAnimationFrame(measure);
      }),
  );
  await act();
  return longest;
}

row('Longest frame while the drawer opens and closes, processor slowed 4 times', async () => {
  const { page } = app;
  await page.getByRole('button', { name: 'Photobooks' }).waitFor();
  await page.waitForTimeout(3000);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const frames: number[] = [];
  for (let turn = 0; turn < 4; turn += 1) {
    frames.push(await getLongestFrame(() => page.getByRole('button', { name: 'Open menu' }).tap()));
    frames.push(await getLongestFrame(() => page.touchscreen.tap(380, 500)));
  }
  // The middle one: what else runs on the machine disturbs single turns.
  const figure = frames.sort((a, b) => a - b)[frames.length / 2] ?? Number.NaN;
  return { figure, comparedWith: 'what still looks fluent', reference: 50, limit: 1 };
});
