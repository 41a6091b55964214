import { Utilities } from '@/common/Utilities';
import { isServerThere } from './isServerThere';
import type { InsistOn, ReplaceOutdatedPage } from './types';

/** In milliseconds. */
const longestPause = 3000;
/** A single one may have been lost on its way. */
const triesBeforeDoubt = 3;

const isReloaded = () =>
  performance.getEntriesByType('navigation').some((entry) => (entry as PerformanceNavigationTiming).type === 'reload');

export const insistOn: InsistOn = async (load) => {
  for (let tries = 1, pause = 300; ; tries += 1, pause = Math.min(2 * pause, longestPause)) {
    try {
      return await load();
    } catch (error) {
      if (tries >= triesBeforeDoubt && (await isServerThere())) {
        if (isReloaded()) throw error;
        // A server that has a newer build no longer has the file that this page knows. A new page knows its own.
        location.reload();
      }
      await Utilities.sleep(pause);
    }
  }
};

export const replaceOutdatedPage: ReplaceOutdatedPage = async () => {
  if (!(await isServerThere())) return;
  location.reload();
  // The progress shows until the page goes.
  await new Promise(() => {});
};
