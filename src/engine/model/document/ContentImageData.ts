import { SlideCompType } from '@/engine/constants/SlideCompType';
import { EditableImageData } from './EditableImageData';
import { SimpleFrameData } from './SimpleFrameData';

/** A photo slot. */
export class ContentImageData extends EditableImageData {
  static className = 'ContentImageData';

  /** The frame asset round the photo; empty for none. The five fields below are copied from it. */
  bitmapFrameId = '';
  frameAssetX: number | null = null;
  frameAssetY: number | null = null;
  frameAssetWidth: number | null = null;
  frameAssetHeight: number | null = null;
  frameAssetDiagonalRatio: number | null = null;
  frameOpacity = 1;
  simpleFrame = new SimpleFrameData();
  maskId = '';
  brightness = 0;
  contrast = 0;
  saturation = 0;
  filterName = '';
  /** Asks for a crop that follows the photo's subject. */
  shouldSmartCrop = false;
  /** How a print's photo slot is turned against its page, in quarter turns. */
  orientation = 0;

  constructor() {
    super();
    this.type = SlideCompType.CONTENT_IMAGE;
  }

  /** Can be negative; an odd number swaps width and height. */
  get imageRotationAfterOrientation(): number {
    return this.orientation ? this.imageRotated - this.orientation : this.imageRotated;
  }
}
