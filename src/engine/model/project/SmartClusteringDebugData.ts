import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { SimpleClusterDebugData } from './SimpleClusterDebugData';

/** The photo clusters after one iteration of an algorithm. */
export class SmartClusteringDebugData extends AFDataObject {
  static className = 'SmartClusteringDebugData';

  algorithmName = '';
  clusters = new BindArray<SimpleClusterDebugData>();
  message = '';
  extraData: unknown = null;

  constructor(
    algorithmName = '',
    clusters: Iterable<SimpleClusterDebugData> = [],
    message = '',
    extraData: unknown = null,
  ) {
    super();
    this.algorithmName = algorithmName;
    this.clusters.push(...clusters);
    this.message = message;
    this.extraData = extraData;
  }
}
