import type { Range } from '@/engine/base/Range';
import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';

export interface ClusteringParams {
  photos: ClusteringPhoto[];
  maximumClusterSize: number;
  /** The first and the last slide have one page for photos beside their end paper. */
  reduceSizeForFirstAndLastCluster: boolean;
  /** How many clusters the book has room for. */
  clustersRange: Range;
}
