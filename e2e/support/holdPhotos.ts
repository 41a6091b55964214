import type { Page } from 'playwright-core';

interface HeldPhotos {
  release(): Promise<void>;
}

/** Lets the app wait for every photo that it wants to examine, as for one that an iPhone keeps in the cloud. */
export async function holdPhotos(page: Page): Promise<HeldPhotos> {
  await page.evaluate(() => {
    const open = window.createImageBitmap.bind(window);
    const areReleased = new Promise((resolve) => window.addEventListener('release-photos', resolve, { once: true }));
    window.createImageBitmap = (picture: ImageBitmapSource) => areReleased.then(() => open(picture));
  });
  return { release: () => page.evaluate(() => void window.dispatchEvent(new Event('release-photos'))) };
}
