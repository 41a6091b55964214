/*
 * Holds what the clustering stages share: an optional configuration, the collection to work on,
 * the limits and the operations that make the choices. Subclasses check or prepare themselves in a
 * callback during the build, and do their work in performClustering.
 */
import type { ClusterCollectionOperations } from './ClusterCollectionOperations';
import type { ClusteringParams } from './ClusteringParams';
import type { SmartMobilePhotoClusterCollection } from './SmartMobilePhotoClusterCollection';

/** A way to group photos. Configure it, build it, then run it. */
export abstract class ClusteringAlgorithm<Configuration = undefined> {
  protected additionalAlgorithmConfiguration: Configuration | undefined;
  /**
   * This field and the two below are undefined until buildAlgorithm has run, though their types
   * don't show it.
   */
  protected clustersCollection!: SmartMobilePhotoClusterCollection;
  protected clustersParams!: ClusteringParams;
  protected clusterCollectionOperations!: ClusterCollectionOperations;

  setAdditionalAlgorithmConfiguration(configuration: Configuration | undefined): void {
    this.additionalAlgorithmConfiguration = configuration;
  }

  buildAlgorithm(
    clustersCollection: SmartMobilePhotoClusterCollection,
    clustersParams: ClusteringParams,
    clusterCollectionOperations: ClusterCollectionOperations,
  ): void {
    this.clustersCollection = clustersCollection;
    this.clustersParams = clustersParams;
    this.clusterCollectionOperations = clusterCollectionOperations;
    // Runs last, because subclasses read the fields above and the configuration in it.
    this.afterBuildAlgorithmCallback();
  }

  protected abstract afterBuildAlgorithmCallback(): void;

  /** Changes the collection in place, and returns it. */
  abstract performClustering(): SmartMobilePhotoClusterCollection;
}
