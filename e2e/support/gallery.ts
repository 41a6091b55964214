import type { Locator, Page } from 'playwright-core';

const cells = (page: Page): Locator => page.getByTestId('photo-grid').getByRole('button');

/** Of the photos drawn in the gallery, in its order. The pictures carry them; their cells say when each was taken. */
export const readPhotoIds = (page: Page): Promise<string[]> =>
  cells(page)
    .locator('canvas')
    .evaluateAll((pictures) => pictures.map(({ ariaLabel }) => ariaLabel ?? ''));

export const findPhoto = (page: Page, id: string): Locator =>
  cells(page).filter({ has: page.getByLabel(id, { exact: true }) });
