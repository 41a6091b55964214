import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

/**
 * One cluster gives a photo, another one takes one. It goes from neighbour to neighbour, each of which hands its own
 * nearest photo on, so that the book stays in order.
 */
export function passPhotoOn(collection: SmartMobilePhotoClusterCollection, from: number, to: number): void {
  const clusters = collection.getClusters();
  const step = Math.sign(to - from);
  for (let index = from; index !== to; index += step) {
    const giver = clusters[index]!;
    const taker = clusters[index + step]!;
    if (step > 0) collection.moveLastPhotosBetweenCluster(giver, taker, 1, 0);
    else collection.moveFirstPhotosBetweenCluster(giver, taker, 1, 0);
  }
}

/** The cluster nearest to the given one that passes the test; of two, the earlier one. */
export function findNearest(
  collection: SmartMobilePhotoClusterCollection,
  to: number,
  test: (index: number) => boolean,
): number | undefined {
  const indices = [...collection.getClusters().keys()];
  return indices.sort((a, b) => Math.abs(a - to) - Math.abs(b - to)).find(test);
}
