/*
 * Keeps the ordered clusters of a book and carries out the splits, merges and moves that
 * clustering steps ask for. It starts with one cluster for each photo in order of history. Changes
 * look a cluster up by identity, check the rules, and only then write to the list, so a refused
 * change leaves it as it was. The list itself is never swapped for another, which keeps the
 * statistics and earlier results of getClusters current.
 */
import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';
import { compareByHistory } from './photoHistory';
import { SmartMobileClusteringError } from './SmartMobileClusteringError';
import { SmartMobilePhotoCluster } from './SmartMobilePhotoCluster';
import { SmartMobilePhotoClusterCollectionStats } from './SmartMobilePhotoClusterCollectionStats';

export type ClusterSplitCondition = (
  photo: ClusteringPhoto,
  index: number,
  cluster: SmartMobilePhotoCluster,
) => boolean;

/**
 * The photos of a book, a cluster a slide, in the order of the book.
 *
 * Whatever changes a cluster puts a new one in its place, so take clusters anew after each change.
 */
export class SmartMobilePhotoClusterCollection {
  private readonly clusters: SmartMobilePhotoCluster[];
  private readonly stats: SmartMobilePhotoClusterCollectionStats;

  /** Sorts the given list in place. */
  constructor(photos: ClusteringPhoto[]) {
    this.sortPhotosByHistory(photos);
    this.clusters = photos.map((photo) => new SmartMobilePhotoCluster([photo]));
    this.stats = new SmartMobilePhotoClusterCollectionStats(this.clusters);
  }

  /** The live list. */
  getClusters(): readonly SmartMobilePhotoCluster[] {
    return this.clusters;
  }

  getStats(): SmartMobilePhotoClusterCollectionStats {
    return this.stats;
  }

  /**
   * Unlike the other changes, this ignores a cluster that is not in the list. Its photos leave the
   * book with it.
   */
  removeCluster(cluster: SmartMobilePhotoCluster): void {
    const index = this.clusters.indexOf(cluster);
    if (index >= 0) this.clusters.splice(index, 1);
  }

  /** Photos that meet the condition come first. When all do, or none, there is still one cluster. */
  splitCluster(cluster: SmartMobilePhotoCluster | null | undefined, condition: ClusterSplitCondition): void {
    const index = this.indexOf(cluster);
    const { photos } = this.clusters[index]!;
    if (photos.length < 2) throw new SmartMobileClusteringError('Cluster has too little photo for split');
    const first: ClusteringPhoto[] = [];
    const second: ClusteringPhoto[] = [];
    // The list still holds the old cluster here, so the condition sees it whole for every photo.
    photos.forEach((photo, place) => (condition(photo, place, this.clusters[index]!) ? first : second).push(photo));
    // Dropping an empty part keeps clusters without photos out of the book. The number of clusters
    // then stays the same, so a caller that splits until it has enough must expect no progress.
    const parts = [first, second].filter((part) => part.length > 0);
    this.clusters.splice(index, 1, ...parts.map((part) => this.createCluster(part)));
  }

  mergeClusters(first: SmartMobilePhotoCluster, second: SmartMobilePhotoCluster): SmartMobilePhotoCluster {
    const index = this.indexOf(first);
    // The second cluster has to follow the first directly; the same pair in reverse order is
    // refused too.
    if (this.indexOf(second) !== index + 1) throw new SmartMobileClusteringError('Cannot merge distant neighbors');
    if (first.clusterType !== second.clusterType) {
      throw new SmartMobileClusteringError('Cannot merge cluster with different types');
    }
    const merged = this.createCluster([...first.photos, ...second.photos]);
    this.clusters.splice(index, 2, merged);
    return merged;
  }

  moveFirstPhotosBetweenCluster(
    from: SmartMobilePhotoCluster,
    to: SmartMobilePhotoCluster,
    count = 1,
    minimumToKeep = 2,
  ): void {
    this.movePhotosBetweenCluster(from, to, true, count, minimumToKeep);
  }

  moveLastPhotosBetweenCluster(
    from: SmartMobilePhotoCluster,
    to: SmartMobilePhotoCluster,
    count = 1,
    minimumToKeep = 2,
  ): void {
    this.movePhotosBetweenCluster(from, to, false, count, minimumToKeep);
  }

  /**
   * Nothing here checks that the clusters are neighbours. To keep the book in order, callers pass
   * first photos to the cluster before and last photos to the one after.
   */
  movePhotosBetweenCluster(
    from: SmartMobilePhotoCluster,
    to: SmartMobilePhotoCluster,
    fromStart: boolean,
    count: number,
    minimumToKeep: number,
  ): void {
    const fromIndex = this.indexOf(from);
    const toIndex = this.indexOf(to);
    // Moving 2 of 3 photos would keep 1, which the default minimum of 2 refuses. A minimum of 0
    // lets a cluster run empty for a while.
    const kept = from.photos.length - count;
    if (kept < minimumToKeep) {
      throw new SmartMobileClusteringError('Cluster does not have enough photos for moving');
    }
    const border = fromStart ? count : kept;
    const head = from.photos.slice(0, border);
    const tail = from.photos.slice(border);
    this.clusters[fromIndex] = this.createCluster(fromStart ? tail : head);
    this.clusters[toIndex] = this.createCluster([...to.photos, ...(fromStart ? head : tail)]);
  }

  /** In place. */
  sortPhotosByHistory(photos: ClusteringPhoto[]): void {
    photos.sort(compareByHistory);
  }

  /**
   * Sorts the given array in place, so callers pass a fresh one and never the photos of an
   * existing cluster.
   */
  private createCluster(photos: ClusteringPhoto[]): SmartMobilePhotoCluster {
    this.sortPhotosByHistory(photos);
    return new SmartMobilePhotoCluster(photos);
  }

  private indexOf(cluster: SmartMobilePhotoCluster | null | undefined): number {
    const index = cluster ? this.clusters.indexOf(cluster) : -1;
    if (index < 0) throw new SmartMobileClusteringError('Cannot find clusters in collection');
    return index;
  }
}
