import { expect, test } from 'vitest';
import { openProject } from './support/openProject';
import { startApp } from './support/startApp';

const app = startApp();

const classicPhotobook = 11;

// Whatever goes wrong on the way ends in a book that is filled plainly, and nobody would notice.
test('a photobook lays itself out with the chosen photos', async () => {
  const { page } = app();
  const messages: string[] = [];
  page.on('console', (message) => messages.push(message.text()));
  await openProject(page, { product: classicPhotobook, photos: 34 });
  // One of the 34 is damaged and can't be chosen, two are on the cover.
  await expect.poll(() => messages.find((text) => text.includes('[Clustering]'))).toContain('photos: 31 clusters: 11');
  // The fewest pages that the book may have. Two more are end paper.
  expect(await page.getByTestId('editor-count').innerText()).toBe('20');
  const slides = page.getByTestId('SlideUI');
  const countPhotos = (slide: number) => slides.nth(slide).locator('img[src*="device-photos"]').count();
  await expect.poll(() => countPhotos(0)).toBe(2);
  await expect.poll(() => countPhotos(1)).toBeGreaterThan(0);
});
