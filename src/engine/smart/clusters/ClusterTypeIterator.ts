import type { ClusterType } from './ClusterType';
import type { ClusterTypeStats } from './SmartMobilePhotoClusterCollectionStats';

/**
 * Shares the merges and splits of one stage out over the two types, in proportion to their photos, so that slides of
 * both kinds end up equally full.
 */
export class ClusterTypeIterator {
  private readonly operations = new Map<ClusterType, number>();

  constructor(
    private readonly stats: ClusterTypeStats,
    private readonly first: ClusterType,
    private readonly second: ClusterType,
  ) {}

  /** A type that still has two clusters to merge, as long as there is one. */
  getClusterTypeForNextOperation(): ClusterType {
    const types = [this.first, this.second];
    const mergeable = types.filter((type) => this.stats.getClustersCount(type) > 1);
    const [a, b] = mergeable.length > 0 ? mergeable : types;
    const next = b === undefined || this.getShareWithOneMore(a!) <= this.getShareWithOneMore(b) ? a! : b;
    this.operations.set(next, this.getOperations(next) + 1);
    return next;
  }

  private getOperations(type: ClusterType): number {
    return this.operations.get(type) ?? 0;
  }

  private getShareWithOneMore(type: ClusterType): number {
    return (this.getOperations(type) + 1) / this.stats.getPhotosCount(type);
  }
}
