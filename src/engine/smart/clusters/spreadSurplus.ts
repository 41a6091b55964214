import type { ClusteringParams } from './ClusteringParams';
import { passPhotoOn } from './passPhotoOn';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

/**
 * Photos that their slide has no room for go to the nearest one with room. Splitting alone doesn't see to that: it ends
 * with the last page that the book may have.
 */
export function spreadSurplus(
  collection: SmartMobilePhotoClusterCollection,
  { maximumClusterSize, reduceSizeForFirstAndLastCluster }: ClusteringParams,
): void {
  const clusters = collection.getClusters();
  const getRoom = (index: number) => {
    const isReduced = reduceSizeForFirstAndLastCluster && (index === 0 || index === clusters.length - 1);
    return maximumClusterSize / (isReduced ? 2 : 1) - clusters[index]!.photos.length;
  };
  const indices = [...clusters.keys()];
  for (const from of indices) {
    const byDistance = [...indices].sort((a, b) => Math.abs(a - from) - Math.abs(b - from));
    while (getRoom(from) < 0) {
      const to = byDistance.find((index) => getRoom(index) > 0);
      if (to === undefined) return;
      passPhotoOn(collection, from, to);
    }
  }
}
