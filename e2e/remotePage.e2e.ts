import type { Route } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { migrateLayout } from './support/migrateLayout';
import { type OpenApp, openApp } from './support/openApp';

let app: OpenApp;
beforeAll(async () => void (app = await openApp()));
afterAll(() => app?.close());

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
