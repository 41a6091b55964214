import { AFDataObject } from '@/engine/base/AFDataObject';
import { HorizontalAlign } from '@/engine/constants/HorizontalAlign';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';

/** How a background image stands in its rectangle. */
export class BackgroundPositioningData extends AFDataObject {
  static className = 'BackgroundPositioningData';

  horizontalAlign: HorizontalAlign = HorizontalAlign.CENTER;
  verticalAlign: VerticalAlign = VerticalAlign.MIDDLE;
  /** Crops the image anew when the page's proportions change. */
  keepImageFilled = true;
}
