import type { Locator } from 'playwright-core';
import { expect } from 'vitest';

/** Waits until it stands in the middle of the screen: what still slides in takes no touch, or hands it on. */
export async function seeInPlace(locator: Locator): Promise<void> {
  const middle = (locator.page().viewportSize()?.width ?? 0) / 2;
  const readDistance = async () => {
    const box = await locator.boundingBox();
    return box && Math.abs(box.x + box.width / 2 - middle);
  };
  await expect.poll(readDistance).toBeLessThan(0.1);
}
