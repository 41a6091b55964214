import type { Page, Route } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Engine } from '../src/editor/bridge/YolEditorBridge';
import { type OpenApp, openApp } from './support/openApp';

let app: OpenApp;
beforeAll(async () => void (app = await openApp()));
afterAll(() => app?.close());

/**
 * Applies the migration as the editor does. No screen applies layouts yet, so the engine is taken from the component
 * that holds the hidden page.
 */
async function migrateLayout(page: Page): Promise<unknown> {
  const selector = 'iframe[src$="/standaloneWebApi/api.html"]';
  await page.waitForSelector(selector, { state: 'attached' });
  return page.evaluate(async (frameSelector) => {
    type Fiber = { return: Fiber; memoizedProps: { engine?: Engine } | null };
    const frame = document.querySelector(frameSelector)!;
    const key = Object.keys(frame).find((name) => name.startsWith('__reactFiber$'))!;
    let fiber = (frame as unknown as Record<string, Fiber>)[key]!;
    while (!fiber.memoizedProps?.engine) fiber = fiber.return;

    const components = [{ id: 'photo', type: 'contentImage', width: 0.5, height: 0.5 }];
    const layout = { version: 96, components, originalDiagonalLength: 1500 };
    const { yolMigrationTool } = fiber.memoizedProps.engine;
    return yolMigrationTool
      .migrateLayout(layout, { project: null, productFamily: null })
      .catch((error: Error) => `${error.name}: ${error.message}`);
  }, selector);
}

test('the hidden page answers layout migrations', async () => {
  const components = [{ id: 'photo', type: 'contentImage', width: 0.5, height: 0.5 }];
  expect(await migrateLayout(app.page)).toEqual({ version: 96, components, originalDiagonalLength: 1500 });
});

test.each<[string, (route: Route) => Promise<void>]>([
  ['out of reach', (route) => route.abort()],
  ['gone', (route) => route.fulfill({ status: 404, body: 'Not found' })],
])('with the page %s a migration ends with its time-out, and people notice nothing', async (_state, answer) => {
  const { page } = app;
  await page.route('**/remote-page/**', answer);
  await page.reload();
  expect(await migrateLayout(page)).toBe(
    'YolCannotMigrateLayoutException: INVOKE migration/migrateLayout 408 (Request Timeout)',
  );
  expect(await page.getByText('Try Again').count()).toBe(0);
  await page.getByText('Next').click();
  await page.getByText('Allow access to all photos').waitFor();
});
