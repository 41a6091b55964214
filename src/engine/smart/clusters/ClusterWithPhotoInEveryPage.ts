/*
 * Runs the stages of the clustering one after another on a single collection, which they change in
 * place. Clusters are first merged towards the lower bound, then split where they are crowded,
 * then lone photos get company, and at last surplus photos are spread out. The merging stage is
 * prepared when this class is built, the splitting stage only during the run. The stages get
 * default operations of their own, whatever operations this class was built with.
 */
import { MobileError } from '@/engine/base/MobileError';
import type { ClusterCollectionOperations } from './ClusterCollectionOperations';
import { ClusteringAlgorithm } from './ClusteringAlgorithm';
import { ClusterToIndicatedCount } from './ClusterToIndicatedCount';
import {
  ClusterToOptimalDensityWithMinimalSize,
  type ClusterToOptimalDensityWithMinimalSizeConfiguration,
} from './ClusterToOptimalDensityWithMinimalSize';
import { ColorScoreClusterCollectionOperations } from './ColorScoreClusterCollectionOperations';
import { DefaultClusterCollectionOperations } from './DefaultClusterCollectionOperations';
import { EliminateOneElementsClusters } from './EliminateOneElementsClusters';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';
import { spreadSurplus } from './spreadSurplus';

/**
 * The average of 4 is also the size above which a cluster qualifies for a split by pause or
 * colour. The minimum has to be 1, or building the stage throws.
 */
const DENSITY: ClusterToOptimalDensityWithMinimalSizeConfiguration = { optimalDensity: 4, minimalClusterSize: 1 };

/** The clustering of every photobook: as few slides as the book may have, then more where they are crowded. */
export class ClusterWithPhotoInEveryPage extends ClusteringAlgorithm {
  private readonly eliminateOneElementsClusters = new EliminateOneElementsClusters();
  private readonly clusterToIndicatedCount = new ClusterToIndicatedCount();
  private clusterToOptimalDensityWithMinimalSize: ClusterToOptimalDensityWithMinimalSize | null = null;
  private clusterToOptimalDensityWithMinimalSizeByColorScore: ClusterToOptimalDensityWithMinimalSize | null = null;

  protected afterBuildAlgorithmCallback(): void {
    // Has to come before buildAlgorithm, which throws when the configuration is missing.
    this.clusterToIndicatedCount.setAdditionalAlgorithmConfiguration({
      expectedClustersCount: this.clustersParams.clustersRange.from,
    });
    this.clusterToIndicatedCount.buildAlgorithm(
      this.clustersCollection,
      this.clustersParams,
      new DefaultClusterCollectionOperations(),
    );
  }

  performClustering(): SmartMobilePhotoClusterCollection {
    try {
      this.clusterToIndicatedCount.performClustering();
      this.clusterToOptimalDensityWithMinimalSize = this.buildDensityStage(new DefaultClusterCollectionOperations());
      this.clusterToOptimalDensityWithMinimalSize.performClustering();
      // Comes after the splitting, which can itself leave lone photos: a cluster of 4 may be
      // divided into 1 and 3.
      this.eliminateOneElementsClusters.run(this.clustersCollection, this.clustersParams);
      this.spreadSurplus();
      return this.clustersCollection;
    } catch (error) {
      // A thrown string becomes an Error with the string as its cause, and other values that
      // aren't errors pass through unchanged. Real errors are wrapped together with the state of
      // the clusters at the moment of failure, since the stages work on this very collection.
      if (typeof error === 'string') throw new Error(error, { cause: error });
      if (!(error instanceof Error)) throw error;
      throw new MobileError({
        message: error.message,
        originalError: error,
        extra: { clusterStats: this.clustersCollection.getStats().getClustersLog() },
      });
    }
  }

  /** Prepares a second way to split crowded clusters. The run above does without it. */
  buildClusterToOptimalDensityWithMinimalSizeByColorScoreAlgorithm(): void {
    this.clusterToOptimalDensityWithMinimalSizeByColorScore = this.buildDensityStage(
      new ColorScoreClusterCollectionOperations(),
    );
  }

  /** Splitting ends with the last page that the book may have, which can leave slides too full. */
  private spreadSurplus(): void {
    const { maximumClusterSize, reduceSizeForFirstAndLastCluster } = this.clustersParams;
    // Read once, so the last cluster is recognised only as long as the spreading keeps the number
    // of clusters.
    const lastIndex = this.clustersCollection.getClusters().length - 1;
    // Without "this" the call goes to the imported function, not back to this method. With a
    // maximum of 20 and reduced ends, the first and last cluster may hold 10 photos and the others
    // 20. A single cluster is both first and last, and gets 10.
    spreadSurplus(this.clustersCollection, (index) =>
      reduceSizeForFirstAndLastCluster && (index === 0 || index === lastIndex)
        ? maximumClusterSize / 2
        : maximumClusterSize,
    );
  }

  private buildDensityStage(operations: ClusterCollectionOperations): ClusterToOptimalDensityWithMinimalSize {
    const stage = new ClusterToOptimalDensityWithMinimalSize();
    stage.setAdditionalAlgorithmConfiguration(DENSITY);
    stage.buildAlgorithm(this.clustersCollection, this.clustersParams, operations);
    return stage;
  }
}
