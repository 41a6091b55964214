import type { Page } from 'playwright-core';
import { findPhoto, seeFirstPhotos } from './gallery';
import { seeInPlace } from './seeInPlace';

interface ProjectRequest {
  /** Of the sample shop: the number in the address of the product's page. */
  readonly product: number;
  /** How many are chosen, the newest first. */
  readonly photos: number;
}

/**
 * By way of a product, its steps and its photos to the editor, as a customer gets there who takes what is offered first.
 * The page shows the home screen before.
 */
export async function openProject(page: Page, { product, photos }: ProjectRequest): Promise<void> {
  await page.goto(new URL(`/product-card/${product}`, page.url()).href);
  await openGallery(page);
  await choosePhotos(page, photos);
  await button(page, 'Next').tap();
  await page.getByTestId('SlideUI').first().waitFor();
}

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();

/** From the product's page. */
export async function openGallery(page: Page): Promise<void> {
  await button(page, 'Add to Cart').tap();
  await page.waitForURL(/variants|editor/);
  if (page.url().includes('/variants/')) await button(page, 'Next').tap();
  await page.waitForURL(/editor/);
  const albums = button(page, 'Recent');
  const nextStep = button(page, 'Continue');
  for (;;) {
    await albums.or(nextStep).last().waitFor();
    if (await albums.isVisible()) return;
    const step = page.url();
    await nextStep.tap();
    // The project may have to be created first.
    await page.waitForURL((url) => url.href !== step);
    await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  }
}

/** In the gallery: of the album with all photos, the newest first. */
export async function choosePhotos(page: Page, count: number): Promise<void> {
  await button(page, 'Recent').tap();
  const grid = page.getByTestId('photo-grid');
  await seeInPlace(grid);
  const cells = grid.getByRole('button');
  await seeFirstPhotos(page);
  if (await page.getByText('Tap to select the photos you want to use').isVisible()) {
    await button(page, 'Next').tap();
    await seeInPlace(page.getByText('Review Selection'));
    await button(page, 'Close').tap();
  }
  const chosen = new Set<string>();
  while (chosen.size < count) {
    // Those under the header and the bottom bar take no touch.
    const inSight = await cells.evaluateAll((elements) =>
      elements
        .filter((element) => {
          const { top, bottom } = element.getBoundingClientRect();
          return top > 64 && bottom < window.innerHeight - 105;
        })
        .map((element) => element.querySelector('canvas')!.ariaLabel!),
    );
    for (const photoId of inSight.filter((id) => !chosen.has(id)).slice(0, count - chosen.size)) {
      await findPhoto(page, photoId).tap();
      chosen.add(photoId);
    }
    if (chosen.size === count) break;
    await grid.evaluate((element) => element.scrollBy(0, 500));
    await page.waitForTimeout(100);
  }
}
