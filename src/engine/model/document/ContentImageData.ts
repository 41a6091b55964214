import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { EditableImageData } from './EditableImageData';
import { SimpleFrameData } from './SimpleFrameData';

/** What somebody or the app chose of a photo, and how large the slot was then, in millimetres. */
interface ChosenCrop {
  readonly window: RectLike;
  readonly slotSize: SizeLike;
  /** How the page's changes have left the slot: another photo or crop ends it. */
  readonly state: string;
}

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
  /** Lives only while the program runs. */
  chosenCrop: ChosenCrop | null = null;

  constructor() {
    super();
    this.markAsNonSerializable('chosenCrop');
    this.type = SlideCompType.CONTENT_IMAGE;
  }

  /** Can be negative; an odd number swaps width and height. */
  get imageRotationAfterOrientation(): number {
    return this.orientation ? this.imageRotated - this.orientation : this.imageRotated;
  }
}
