import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';
import type { ClusterCollectionOperations, ClustersToMerge } from './ClusterCollectionOperations';
import { type ClusterType, otherClusterType } from './ClusterType';
import { MAXIMUM_CLUSTER_SIZE } from './maximumClusterSize';
import { getPause } from './photoHistory';
import type { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import type { ClusterSplitCondition, SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

/** Keeps together what was photographed together: merges over the shortest pause and splits at the longest. */
export class DefaultClusterCollectionOperations implements ClusterCollectionOperations {
  /**
   * Of equal pauses, the one whose cluster stays the smallest. Where no merge of the type fits, the other type gives
   * one: a book with too many clusters has more pages than it may have.
   */
  findBestClustersToMerge(
    type: ClusterType,
    maximumSize: number,
    collection: SmartMobilePhotoClusterCollection,
    reduceSizeForFirstAndLastCluster: boolean,
  ): ClustersToMerge | null {
    const clusters = collection.getClusters();
    const endSize = reduceSizeForFirstAndLastCluster ? Math.min(maximumSize, MAXIMUM_CLUSTER_SIZE / 2) : maximumSize;
    return (
      findClosestNeighbours(clusters, type, maximumSize, endSize) ??
      findClosestNeighbours(clusters, otherClusterType(type), maximumSize, endSize)
    );
  }

  /** Of equal pauses, the one in the most crowded part of the book, or one half of it would fill up. */
  findBestClusterToSplit(
    type: ClusterType,
    minimumSize: number,
    collection: SmartMobilePhotoClusterCollection,
  ): SmartMobilePhotoCluster | null {
    const clusters = collection.getClusters();
    const sizeOf = (index: number) => clusters[index]?.photos.length ?? 0;
    let best: SmartMobilePhotoCluster | null = null;
    let bestPause = -1;
    let bestCrowd = 0;
    clusters.forEach((cluster, index) => {
      if (cluster.clusterType !== type || cluster.photos.length <= minimumSize) return;
      const { pause } = findLongestPause(cluster.photos);
      const crowd = sizeOf(index - 1) + sizeOf(index) + sizeOf(index + 1);
      if (pause < bestPause || (pause === bestPause && crowd <= bestCrowd)) return;
      best = cluster;
      bestPause = pause;
      bestCrowd = crowd;
    });
    return best;
  }

  readonly splitCondition: ClusterSplitCondition = (_photo, index, { photos }) =>
    index < findLongestPause(photos).nextPhotoIndex;

  getBiggestCluster(clusters: readonly SmartMobilePhotoCluster[]): SmartMobilePhotoCluster | null {
    let biggest: SmartMobilePhotoCluster | null = null;
    for (const cluster of clusters) {
      if (!biggest || cluster.photos.length > biggest.photos.length) biggest = cluster;
    }
    return biggest;
  }
}

function findClosestNeighbours(
  clusters: readonly SmartMobilePhotoCluster[],
  type: ClusterType,
  maximumSize: number,
  maximumEndSize: number,
): ClustersToMerge | null {
  let best: ClustersToMerge | null = null;
  let bestPause = Infinity;
  let bestSize = Infinity;
  for (let index = 1; index < clusters.length; index += 1) {
    const clusterA = clusters[index - 1]!;
    const clusterB = clusters[index]!;
    if (clusterA.clusterType !== type || clusterB.clusterType !== type) continue;
    const size = clusterA.photos.length + clusterB.photos.length;
    const isAtEnd = index === 1 || index === clusters.length - 1;
    if (size > (isAtEnd ? maximumEndSize : maximumSize)) continue;
    const pause = getPause(clusterA.photos.at(-1)!, clusterB.photos[0]!);
    if (pause > bestPause || (pause === bestPause && size >= bestSize)) continue;
    best = { clusterA, clusterB };
    bestPause = pause;
    bestSize = size;
  }
  return best;
}

/**
 * Both parts keep a quarter of the photos: where every pause is longer than the one before, photos would else leave one
 * by one until the book is full, and the rest would find no place. Of equal pauses, the one nearest the middle.
 */
function findLongestPause(photos: readonly ClusteringPhoto[]): { nextPhotoIndex: number; pause: number } {
  const middle = photos.length / 2;
  const smallestPart = Math.ceil(photos.length / 4);
  let nextPhotoIndex = 0;
  let longest = -1;
  for (let index = smallestPart; index <= photos.length - smallestPart; index += 1) {
    const pause = getPause(photos[index - 1]!, photos[index]!);
    const isNearerMiddle = Math.abs(index - middle) < Math.abs(nextPhotoIndex - middle);
    if (pause < longest || (pause === longest && !isNearerMiddle)) continue;
    nextPhotoIndex = index;
    longest = pause;
  }
  return { nextPhotoIndex, pause: longest };
}
