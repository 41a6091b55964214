import { AFDataObject } from '@/engine/base/AFDataObject';
import { SmartAnalyticsAndDebugData } from './SmartAnalyticsAndDebugData';

/** Diagnostics of a project made on the phone. */
export class MobileProjectDebugData extends AFDataObject {
  static className = 'MobileProjectDebugData';

  smartAnalyticsAndDebugData = new SmartAnalyticsAndDebugData();
}
