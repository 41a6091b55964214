/*
 * Sends a small layout with one photo through the migration tool of the running app and returns
 * what comes of it. The engine is found inside the page, through React's internal tree.
 */
import type { Page } from 'playwright-core';
import type { Engine } from '../../src/editor/bridge/YolEditorBridge';

/** As the editor does it, by the engine of the component that holds the hidden page. */
export async function migrateLayout(page: Page): Promise<unknown> {
  const selector = 'iframe[src$="/standaloneWebApi/api.html"]';
  await page.waitForSelector(selector, { state: 'attached' });
  return page.evaluate(async (frameSelector) => {
    type Fiber = { return: Fiber; memoizedProps: { engine?: Engine } | null };
    const frame = document.querySelector(frameSelector)!;
    const key = Object.keys(frame).find((name) => name.startsWith('__reactFiber$'))!;
    let fiber = (frame as unknown as Record<string, Fiber>)[key]!;
    // Climbs from the iframe through its parents to the nearest component with an `engine` prop.
    while (!fiber.memoizedProps?.engine) fiber = fiber.return;

    const components = [{ id: 'photo', type: 'contentImage', width: 0.5, height: 0.5 }];
    const layout = { version: 96, components, originalDiagonalLength: 1500 };
    const { yolMigrationTool } = fiber.memoizedProps.engine;
    // A failure comes back as text such as "TypeError: …", so the caller can compare it like a
    // result.
    return yolMigrationTool
      .migrateLayout(layout, { project: null, productFamily: null })
      .catch((error: Error) => `${error.name}: ${error.message}`);
  }, selector);
}
