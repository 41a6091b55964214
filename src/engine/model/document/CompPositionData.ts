import { AFDataObject } from '@/engine/base/AFDataObject';
import type { AFRect } from '@/engine/base/AFRect';

/** How a component is drawn at a moment of its animation. */
export class CompPositionData extends AFDataObject {
  static className = 'CompPositionData';

  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  opacity = 1;
  scale = 1;
  imageRect: AFRect | null = null;
}
