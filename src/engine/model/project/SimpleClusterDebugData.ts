import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { SimpleClusterPhotoDebugData } from './SimpleClusterPhotoDebugData';

/** One photo cluster; the stored times are texts for reading. */
export class SimpleClusterDebugData extends AFDataObject {
  static className = 'SimpleClusterDebugData';

  id = '';
  /** Number of photos. */
  size = 0;
  averageExifCreateTime = '';
  clusterDeltaCreationDate = '';
  clusterType = '';
  photos = new BindArray<SimpleClusterPhotoDebugData>();
  /** The cluster didn't change since the iteration before. */
  removeIfSimplifying = false;
  averageExifCreateTimeMs = -1;
  clusterDeltaCreationDateMs = -1;

  constructor() {
    super();
    this.markAsNonSerializable('removeIfSimplifying', 'averageExifCreateTimeMs', 'clusterDeltaCreationDateMs');
  }
}
