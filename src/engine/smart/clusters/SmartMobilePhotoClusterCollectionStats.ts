/*
 * Counts clusters and photos by type and renders the clusters as a log. It shares the array of the
 * collection that made it, so one instance stays right through later changes.
 */
import { ClusteringTestUtil } from './ClusteringTestUtil';
import type { ClusterType } from './ClusterType';
import type { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';

export interface ClusterTypeStats {
  getClustersCount(type: ClusterType): number;
  getPhotosCount(type: ClusterType): number;
}

/** Counts the clusters as they are at the time of asking. */
export class SmartMobilePhotoClusterCollectionStats {
  constructor(private readonly clusters: readonly SmartMobilePhotoCluster[]) {}

  getClusterTypeStats(): ClusterTypeStats {
    // Filters at each count, so even an object obtained before a split reports the state after it.
    const ofType = (type: ClusterType) => this.clusters.filter((cluster) => cluster.clusterType === type);
    return {
      getClustersCount: (type) => ofType(type).length,
      getPhotosCount: (type) => ofType(type).reduce((sum, { photos }) => sum + photos.length, 0),
    };
  }

  getClustersLog(): string {
    return ClusteringTestUtil.getClusterLog(this.clusters);
  }
}
