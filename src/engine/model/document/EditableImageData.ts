import { AFRect } from '@/engine/base/AFRect';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import type { FileData } from '@/engine/model/project/FileData';
import type { BackgroundPositioningData } from './BackgroundPositioningData';
import { CompData } from './CompData';

/** A component that shows an image: a background, and the base of photo slots. */
export class EditableImageData extends CompData {
  static className = 'EditableImageData';
  static recordClasses = { ...CompData.recordClasses, imageRect: AFRect };

  /** In quarter turns; an odd number swaps the image's width and height. */
  imageRotated = 0;
  imageFlippedHorizontally = false;
  /** The visible part, in fractions of the image as it is shown. */
  imageRect = new AFRect(0, 0, VarnelSettingsConsts.MAX_IMAGE_RECT_WIDTH, VarnelSettingsConsts.MAX_IMAGE_RECT_HEIGHT);
  fileData: FileData | null = null;
  positioningData: BackgroundPositioningData | null = null;
  /** 0xRRGGBB. */
  backgroundColor: number | null = null;
  renderBackgroundColor = false;
  /** Setting an image clears it, cropping the image to fill the component sets it. */
  isCalledResetImageRectToFill = true;

  constructor() {
    super();
    this.type = SlideCompType.EDITABLE_IMAGE;
  }

  get imageRotationAfterOrientation(): number {
    return this.imageRotated;
  }

  isEmpty(): boolean {
    return !this.fileData;
  }
}
