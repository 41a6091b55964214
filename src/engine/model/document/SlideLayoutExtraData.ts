import { AFDataObject } from '@/engine/base/AFDataObject';

/** The layouts applied to a slide: one for all of it, or one for each half. */
export class SlideLayoutExtraData extends AFDataObject {
  static className = 'SlideLayoutExtraData';

  primaryLayoutAssetId = '';
  /** The tag under which the layout was chosen. */
  primaryLayoutTagId = '';
  secondaryLayoutAssetId = '';
  secondaryLayoutTagId = '';
  dynamicLayoutMargin: number | null = null;
  dynamicLayoutPhotosGap: number | null = null;
}
