/*
 * Wraps a list of photos and settles its type and weight once, at construction, in the order the
 * photos are given.
 */
import { ObjectUtil } from '@/engine/base/ObjectUtil';
import type { ClusteringPhoto } from '@/engine/smart/records/ClusteringPhoto';
import { ClusterType } from './ClusterType';
import { ClusterWeight } from './ClusterWeight';
import { getCaptureTime } from './photoHistory';

/** Photos that share a slide. Clusters never change: the collection replaces them. */
export class SmartMobilePhotoCluster {
  readonly id = ObjectUtil.generateId();
  readonly clusterType: ClusterType;
  readonly weight: ClusterWeight;

  constructor(readonly photos: readonly ClusteringPhoto[]) {
    // A single photo without a time makes the whole cluster a named one. An empty list counts as
    // timed.
    const isTimed = photos.every((photo) => getCaptureTime(photo) !== null);
    this.clusterType = isTimed ? ClusterType.CLUSTER_WITH_EXIF_CREATE_TIME : ClusterType.CLUSTER_WITH_NAME;
    this.weight = new ClusterWeight(photos);
  }
}
