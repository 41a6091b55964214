import { runInAction } from 'mobx';
import { Utilities } from '@/common/Utilities';

/** In milliseconds: half a frame, so that a screen which scrolls meanwhile never waits. */
const sliceLength = 8;

/** Works through a long list in short actions, with room for the screen in between. Ends early when told so. */
export async function forEachInSlices<Item>(
  items: readonly Item[],
  work: (item: Item) => void,
  shouldStop: () => boolean,
): Promise<void> {
  let index = 0;
  const workSlice = () => {
    const end = performance.now() + sliceLength;
    for (const item of items.slice(index, index + 500)) {
      work(item);
      index += 1;
      if (performance.now() >= end) return;
    }
  };
  while (index < items.length && !shouldStop()) {
    runInAction(workSlice);
    if (index < items.length) await Utilities.sleep(0);
  }
}
