/*
 * Brings the number of clusters down to a target, then up again where the book's lower bound asks
 * for more. Building it notes how many clusters the collection holds, so the collection has to be
 * filled by then. The run merges first and splits second, both on the same shared collection, and
 * leaves the choice of clusters to the operations it was built with. Too many clusters at the end
 * lead to a logged warning, not to an error.
 */
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { G } from '@/engine/migration/G';
import { ClusteringAlgorithm } from './ClusteringAlgorithm';
import { ClusterType } from './ClusterType';
import { ClusterTypeIterator } from './ClusterTypeIterator';
import { SmartMobileClusteringError } from './SmartMobileClusteringError';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

const ALGORITHM_NAME = 'clusterToIndicatedCount';

interface ClusterToIndicatedCountConfiguration {
  expectedClustersCount: number;
}

/** Merges clusters until the expected number is left. Where there are too few for the book, it splits the biggest. */
export class ClusterToIndicatedCount extends ClusteringAlgorithm<ClusterToIndicatedCountConfiguration> {
  private initClustersCount = 0;

  protected afterBuildAlgorithmCallback(): void {
    if (!this.additionalAlgorithmConfiguration) {
      throw new SmartMobileClusteringError('ClusterToIndicatedCount algorithm needs additional configuration.');
    }
    // Becomes the maximum size that is passed on for merges: built with 40 clusters, the run asks
    // for merged clusters of at most 40 photos. The merges themselves don't change it.
    this.initClustersCount = this.clustersCollection.getClusters().length;
  }

  performClustering(): SmartMobilePhotoClusterCollection {
    this.mergeToExpectedCount();
    this.splitToLowerBound();
    if (this.clustersCollection.getClusters().length > this.clustersParams.clustersRange.to) {
      YolEditorEventLogger.handleEvent({
        level: 'warning',
        event: '[SMART] Clusters count bigger than range limit',
        data: { className: 'ClusterToIndicatedCount', extraData: 'Project id' },
        trackAsError: true,
      });
    }
    return this.clustersCollection;
  }

  private mergeToExpectedCount(): void {
    // Fetched once. The loop sees its own progress only because merging changes this same array,
    // and the same goes for the splits below.
    const clusters = this.clustersCollection.getClusters();
    const typeIterator = new ClusterTypeIterator(
      this.clustersCollection.getStats().getClusterTypeStats(),
      ClusterType.CLUSTER_WITH_EXIF_CREATE_TIME,
      ClusterType.CLUSTER_WITH_NAME,
    );
    while (clusters.length > this.additionalAlgorithmConfiguration!.expectedClustersCount) {
      const pair = this.clusterCollectionOperations.findBestClustersToMerge(
        typeIterator.getClusterTypeForNextOperation(),
        this.initClustersCount,
        this.clustersCollection,
        this.clustersParams.reduceSizeForFirstAndLastCluster,
      );
      // No pair fits the size limit any more, so the count can stay above the expected one. With a
      // target of 10 and an upper bound of 20, getting stuck at 23 clusters leads to the warning
      // in performClustering.
      if (!pair) break;
      this.clustersCollection.mergeClusters(pair.clusterA, pair.clusterB);
    }
    this.record(`find group for max size ${this.initClustersCount}`);
  }

  private splitToLowerBound(): void {
    const clusters = this.clustersCollection.getClusters();
    while (clusters.length < this.clustersParams.clustersRange.from) {
      const biggest = this.clusterCollectionOperations.getBiggestCluster(clusters);
      // Null means an empty list, which has nothing to split.
      if (!biggest) break;
      const countBefore = clusters.length;
      this.clustersCollection.splitCluster(biggest, this.clusterCollectionOperations.splitCondition);
      this.record("split the largest cluster (because we don't have enough clusters)");
      // A condition that keeps all photos together would do so for ever.
      if (clusters.length === countBefore) break;
    }
  }

  private record(message: string): void {
    G.smartAnalyticsAndDebug.logClusteringDebugData(ALGORITHM_NAME, this.clustersCollection.getClusters(), message);
  }
}
