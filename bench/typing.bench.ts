import { afterAll, beforeAll } from 'vitest';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { openProject } from '../e2e/support/openProject';
import { longestFrame } from './support/longestFrame';
import { row } from './support/measure';

let app: OpenApp;
beforeAll(async () => {
  app = await openApp();
  await app.page.waitForFunction(() => window.device);
  await app.page.evaluate(async () => {
    await window.device?.setAccess('all');
    await window.device?.loadSamples(60);
  });
});
afterAll(() => app?.close());

row('Slide editor: longest frame while a text is typed, processor slowed 4 times', async () => {
  const { page } = app;
  const linenPhotobook = 12;
  await openProject(page, { product: linenPhotobook, photos: 40 });
  await page.getByTestId('MoreButton').nth(1).tap();
  await page.getByRole('button', { name: 'Edit', exact: true }).tap();
  const slide = page.getByTestId('SlideEditorScreen');
  await slide.getByRole('button', { name: 'Enter text' }).first().tap();
  const field = page.getByRole('textbox').last();
  await field.tap();
  await field.fill('All the words that were there before. '.repeat(20));
  // The project's picture follows some seconds after a change, and never while somebody types.
  await page.waitForTimeout(6000);
  const figure = await longestFrame(page, () =>
    page.keyboard.type('The quick brown fox jumps over the dog', { delay: 60 }),
  );
  return { figure, comparedWith: 'allowed', reference: 50, limit: 1 };
});
