import { AFDataObject } from '@/engine/base/AFDataObject';

/** A plain frame round a photo. */
export class SimpleFrameData extends AFDataObject {
  static className = 'SimpleFrameData';

  color = 0xffffff;
  /** 0 for no frame. */
  sizeInMM = 0;
}
