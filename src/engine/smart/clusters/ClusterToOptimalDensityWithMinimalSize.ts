/*
 * Splits clusters one at a time until none is too big and the average is no higher than the
 * optimal density. Size comes first: while a cluster is over the limit, the biggest one is split.
 * After that the operations choose a cluster of the type whose turn it is, and the biggest one
 * steps in where they find none. Reaching the upper bound of the range ends the run even if some
 * clusters are still too big.
 */
import { G } from '@/engine/migration/G';
import { ClusteringAlgorithm } from './ClusteringAlgorithm';
import { ClusterType } from './ClusterType';
import { ClusterTypeIterator } from './ClusterTypeIterator';
import { SmartMobileClusteringError } from './SmartMobileClusteringError';
import type { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

const ALGORITHM_NAME = 'splitClusterToOptimalValue';

export interface ClusterToOptimalDensityWithMinimalSizeConfiguration {
  /** Photos of an average cluster. */
  optimalDensity: number;
  minimalClusterSize: number;
}

/** Splits clusters until they are small enough, or the book has no room for more. */
export class ClusterToOptimalDensityWithMinimalSize extends ClusteringAlgorithm<ClusterToOptimalDensityWithMinimalSizeConfiguration> {
  protected afterBuildAlgorithmCallback(): void {
    if (!this.additionalAlgorithmConfiguration) {
      throw new SmartMobileClusteringError(
        'ClusterToOptimalDensityWithMinimalSize algorithm needs additional configuration.',
      );
    }
    // Nothing else reads this value, so a different minimum would have no effect on the splitting.
    // It is refused here instead.
    if (this.additionalAlgorithmConfiguration.minimalClusterSize !== 1) {
      throw new SmartMobileClusteringError(
        'Illegal configuration value. Currently ClusterToOptimalDensityWithMinimalSize algorithm supports only minimalClusterSize = 1.',
      );
    }
  }

  performClustering(): SmartMobilePhotoClusterCollection {
    const clusters = this.clustersCollection.getClusters();
    // A cluster of exactly the maximum size already counts as too big: with a maximum of 20 the
    // limit is 19, and 20 photos get split.
    const sizeLimit = this.clustersParams.maximumClusterSize - 1;
    const typeIterator = new ClusterTypeIterator(
      this.clustersCollection.getStats().getClusterTypeStats(),
      ClusterType.CLUSTER_WITH_EXIF_CREATE_TIME,
      ClusterType.CLUSTER_WITH_NAME,
    );
    while (clusters.length < this.clustersParams.clustersRange.to) {
      const isAnyTooBig = getMaximumSize(clusters) > sizeLimit;
      // The average is rounded up, so it must really fit: 41 photos in 10 clusters give 4.1,
      // counted as 5, and an optimum of 4 asks for another split. In 11 clusters they give 4, and
      // the run stops.
      if (!isAnyTooBig && getAverageDensity(clusters) <= this.additionalAlgorithmConfiguration!.optimalDensity) break;
      // The type iterator counts a turn with every call, so it is asked only when the type decides
      // the choice.
      const { cluster, message } = isAnyTooBig
        ? this.pickBiggest('because its bigger than max acceptable size')
        : this.pickBest(typeIterator.getClusterTypeForNextOperation());
      const countBefore = clusters.length;
      this.clustersCollection.splitCluster(cluster, this.clusterCollectionOperations.splitCondition);
      G.smartAnalyticsAndDebug.logClusteringDebugData(ALGORITHM_NAME, clusters, message);
      // A condition that keeps all photos together would do so for ever.
      if (clusters.length === countBefore) break;
    }
    return this.clustersCollection;
  }

  /**
   * Only clusters of more than optimalDensity photos qualify: at 4, one of 5 photos does and one
   * of 4 doesn't. The fallback looks at size alone, whatever the type.
   */
  private pickBest(type: ClusterType): { cluster: SmartMobilePhotoCluster | null; message: string } {
    const { optimalDensity } = this.additionalAlgorithmConfiguration!;
    const cluster = this.clusterCollectionOperations.findBestClusterToSplit(
      type,
      optimalDensity,
      this.clustersCollection,
    );
    return cluster
      ? { cluster, message: 'split cluster with the biggest delta' }
      : this.pickBiggest('because we didnt find cluster with biggest delta');
  }

  private pickBiggest(reason: string): { cluster: SmartMobilePhotoCluster | null; message: string } {
    const cluster = this.clusterCollectionOperations.getBiggestCluster(this.clustersCollection.getClusters());
    return { cluster, message: `split cluster with the biggest size (${reason})` };
  }
}

function getMaximumSize(clusters: readonly SmartMobilePhotoCluster[]): number {
  // The 0 keeps an empty list from giving -Infinity.
  return Math.max(0, ...clusters.map(({ photos }) => photos.length));
}

function getAverageDensity(clusters: readonly SmartMobilePhotoCluster[]): number {
  // Otherwise 0 / 0 would give NaN, which is not <= any optimum, and the loop would go on without
  // a cluster to split.
  if (clusters.length === 0) return 0;
  return Math.ceil(clusters.reduce((sum, { photos }) => sum + photos.length, 0) / clusters.length);
}
