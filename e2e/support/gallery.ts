import type { Locator, Page } from 'playwright-core';
import { expect } from 'vitest';

const cells = (page: Page): Locator => page.getByTestId('photo-grid').getByRole('button');

/**
 * From the first photo on without a gap: the place of a photo that the app has yet to take note of is empty, and the
 * photos behind it count as if they stood one place before.
 */
export const seeFirstPhotos = (page: Page): Promise<void> =>
  expect
    .poll(() => cells(page).evaluateAll((found) => found.map(({ ariaLabel }) => Number.parseInt(ariaLabel ?? '', 10))))
    .toSatisfy((places: number[]) => places.length > 0 && places.every((place, index) => place === index + 1));

/** Of the photos drawn in the gallery, in its order. The pictures carry them; their cells say when each was taken. */
export const readPhotoIds = (page: Page): Promise<string[]> =>
  cells(page)
    .locator('canvas')
    .evaluateAll((pictures) => pictures.map(({ ariaLabel }) => ariaLabel ?? ''));

export const findPhoto = (page: Page, id: string): Locator =>
  cells(page).filter({ has: page.getByLabel(id, { exact: true }) });
