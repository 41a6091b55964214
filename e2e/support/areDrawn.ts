import type { Locator } from 'playwright-core';

/** Whether all of the pictures have arrived. */
export const areDrawn = (pictures: Locator): Promise<boolean> =>
  pictures.evaluateAll((images) => (images as HTMLImageElement[]).every(({ naturalWidth }) => naturalWidth > 0));
