import { AFDataObject } from '@/engine/base/AFDataObject';

/** One photo of a cluster. */
export class SimpleClusterPhotoDebugData extends AFDataObject {
  static className = 'SimpleClusterPhotoDebugData';

  /** The photo's name. */
  uri = '';
  /** A local date and time as text, whatever the name says. */
  createTimeMs = '';
}
