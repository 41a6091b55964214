import type { Page } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { row } from './support/measure';

let app: OpenApp;
beforeAll(async () => {
  app = await openApp({ width: 390, height: 844 }, process.env.PAGES_APP_FOLDER ?? 'dist-pages');
});
afterAll(() => app?.close());

async function openBook(): Promise<Page> {
  const { page, address } = app;
  await page.goto(`${address}/book`);
  await page.getByTestId('SlideUI').last().waitFor();
  await page.waitForTimeout(2000);
  return page;
}

row('Page card with 10 photos: appear', async () => {
  const page = await openBook();
  const [figure, reference] = await page.evaluate(() => {
    const holder = document.querySelector<HTMLElement>('[data-testid=card]')!;
    const time = (act: () => void) => {
      const start = performance.now();
      act();
      // The browser lays out what is new.
      holder.getBoundingClientRect();
      return performance.now() - start;
    };
    const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
    const runs = Array.from({ length: 400 });
    const warmUp = 300;
    const appearing = runs.map(() => {
      const duration = time(() => window.showCard!(true));
      window.showCard!(false);
      return duration;
    });
    window.showCard!(true);
    const card = holder.firstElementChild!;
    const copying = runs.map(() => {
      let copy!: Node;
      const duration = time(() => (copy = holder.appendChild(card.cloneNode(true))));
      holder.removeChild(copy);
      return duration;
    });
    window.showCard!(false);
    return [median(appearing.slice(warmUp)), median(copying.slice(warmUp))] as const;
  });
  return { figure, comparedWith: 'copying its elements', reference, limit: 5 };
});
