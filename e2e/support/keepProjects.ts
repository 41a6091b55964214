import type { Page } from 'playwright-core';
import { Shelves } from '../../src/platform/keyValueStore/Shelves';

/**
 * Leaves projects in the list of a guest, as if they had been kept earlier: the last one is the newest. They can be
 * looked at and removed, not opened. The page shows no app afterwards.
 */
export async function keepProjects(page: Page, names: readonly string[]): Promise<void> {
  const shelves = new Shelves();
  const ids = names.map((name, index) => {
    const projectId = `kept-${index}`;
    const meta = { projectId, name, lastModified: Date.now() + index };
    return shelves.set('user-anonymous-storage', `localProjectsMeta@${projectId}`, JSON.stringify(meta));
  });
  const records = [...new Set(ids)].map((id) => {
    const { store, values } = shelves.get(id)!;
    return { id, store, values: [...values] };
  });
  // A page of the same origin on which nothing writes to the stores.
  await page.goto(new URL('/control/health', page.url()).href);
  await page.evaluate(
    async ([entries, count]) => {
      const picture = await (await fetch('/pictures/classic-1.webp')).blob();
      const files = await caches.open('device-files');
      for (let index = 0; index < count; index += 1) {
        await files.put(`/device-files/kept-${index}-thumbnail.jpg`, new Response(picture));
      }
      await new Promise((resolve, reject) => {
        const request = indexedDB.open('key-value-stores-quillmere', 1);
        request.addEventListener('error', reject);
        request.addEventListener('success', () => {
          const transaction = request.result.transaction('shelves', 'readwrite');
          for (const { id, store, values } of entries) {
            transaction.objectStore('shelves').put({ store, values: new Map(values) }, id);
          }
          transaction.addEventListener('complete', resolve);
          transaction.addEventListener('error', reject);
        });
      });
    },
    [records, names.length] as const,
  );
}
