import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { SmartClusteringDebugData } from './SmartClusteringDebugData';

/** The iterations of one clustering algorithm. */
export class AlgorithmDebugData extends AFDataObject {
  static className = 'AlgorithmDebugData';

  algorithmName = '';
  clusteringIteration = new BindArray<SmartClusteringDebugData>();

  constructor(algorithmName = '') {
    super();
    this.algorithmName = algorithmName;
  }
}
