import type { ClusterType } from './ClusterType';
import type { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import type { ClusterSplitCondition, SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

export interface ClustersToMerge {
  clusterA: SmartMobilePhotoCluster;
  /** Directly behind `clusterA`. */
  clusterB: SmartMobilePhotoCluster;
}

/** The choices that the clustering leaves open: which clusters to merge, which to split, and where. */
export interface ClusterCollectionOperations {
  findBestClustersToMerge(
    type: ClusterType,
    maximumSize: number,
    collection: SmartMobilePhotoClusterCollection,
    reduceSizeForFirstAndLastCluster: boolean,
  ): ClustersToMerge | null;
  /** A cluster of more photos than the given number. */
  findBestClusterToSplit(
    type: ClusterType,
    minimumSize: number,
    collection: SmartMobilePhotoClusterCollection,
  ): SmartMobilePhotoCluster | null;
  readonly splitCondition: ClusterSplitCondition;
  getBiggestCluster(clusters: readonly SmartMobilePhotoCluster[]): SmartMobilePhotoCluster | null;
}
