import { findNearest, passPhotoOn } from './passPhotoOn';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

/** Photos that their slide has no room for go to the nearest one with room, as long as there is any. */
export function spreadSurplus(
  collection: SmartMobilePhotoClusterCollection,
  getCapacity: (index: number) => number,
): void {
  const clusters = collection.getClusters();
  const getRoom = (index: number) => getCapacity(index) - clusters[index]!.photos.length;
  for (const from of clusters.keys()) {
    while (getRoom(from) < 0) {
      const to = findNearest(collection, from, (index) => getRoom(index) > 0);
      if (to === undefined) return;
      passPhotoOn(collection, from, to);
    }
  }
}
