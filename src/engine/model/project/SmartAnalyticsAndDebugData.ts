import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import type { AlgorithmDebugData } from './AlgorithmDebugData';

/** Diagnostics of the photo clustering, one entry an algorithm. */
export class SmartAnalyticsAndDebugData extends AFDataObject {
  static className = 'SmartAnalyticsAndDebugData';

  algorithmsDebugData = new BindArray<AlgorithmDebugData>();
}
