/*
 * Chooses the cluster with the widest spread of colours for a split, and divides it by how far its
 * photos are from its most extreme colour. Where colours don't differ, capture times decide, and
 * after them the position in the cluster. Merging and finding the biggest cluster are handed on to
 * the default operations.
 */
import type { ClusterCollectionOperations, ClustersToMerge } from './ClusterCollectionOperations';
import { type ClusterType, otherClusterType } from './ClusterType';
import { DefaultClusterCollectionOperations } from './DefaultClusterCollectionOperations';
import { getCaptureTime } from './photoHistory';
import type { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import type { ClusterSplitCondition, SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';
import { SmartPhotoColorScoreUtil } from './SmartPhotoColorScoreUtil';

/** Splits clusters by the colours of their photos, and merges them as the default does. */
export class ColorScoreClusterCollectionOperations implements ClusterCollectionOperations {
  private readonly defaultOperations = new DefaultClusterCollectionOperations();

  findBestClustersToMerge(
    type: ClusterType,
    maximumSize: number,
    collection: SmartMobilePhotoClusterCollection,
    reduceSizeForFirstAndLastCluster: boolean,
  ): ClustersToMerge | null {
    return this.defaultOperations.findBestClustersToMerge(
      type,
      maximumSize,
      collection,
      reduceSizeForFirstAndLastCluster,
    );
  }

  findBestClusterToSplit(
    type: ClusterType,
    minimumSize: number,
    collection: SmartMobilePhotoClusterCollection,
    tryOtherType = true,
  ): SmartMobilePhotoCluster | null {
    let best: SmartMobilePhotoCluster | null = null;
    for (const cluster of collection.getClusters()) {
      if (cluster.clusterType !== type || cluster.photos.length <= minimumSize) continue;
      // Of equal distances the first cluster stays. A distance of 0 is enough for the first
      // candidate, so clusters of a single colour can be chosen too.
      if (!best || cluster.weight.maxColorScoreDistance > best.weight.maxColorScoreDistance) best = cluster;
    }
    if (!best && tryOtherType) {
      // The false ends the search after the second type, or the two types would call each other
      // for ever.
      best = this.findBestClusterToSplit(otherClusterType(type), minimumSize, collection, false);
    }
    return best ?? this.defaultOperations.findBestClusterToSplit(type, minimumSize, collection);
  }

  readonly splitCondition: ClusterSplitCondition = (photo, index, { photos, weight }) => {
    if (weight.maxColorScoreDistance !== 0) {
      const { dominant } = weight.extremeClusterColor;
      const distance = SmartPhotoColorScoreUtil.colorDistance(photo.colorScore.dominant, dominant);
      // Photos near the extreme colour form one part, the rest the other. With distances of 0, 40
      // and 50 the average is 30, so only the first meets the condition.
      return distance <= weight.averageColorScoreDistance;
    }
    // A photo without a capture time counts as 0, and so goes with the early ones when the average
    // is above 0.
    if (weight.clusterDeltaCreationDate !== 0) return (getCaptureTime(photo) ?? 0) <= weight.averageCreationTime;
    // Of 5 photos the first 2 meet the condition, of 4 also the first 2, and a single photo
    // doesn't.
    return index < (photos.length - 1) / 2;
  };

  getBiggestCluster(clusters: readonly SmartMobilePhotoCluster[]): SmartMobilePhotoCluster | null {
    return this.defaultOperations.getBiggestCluster(clusters);
  }
}
