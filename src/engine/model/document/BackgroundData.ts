import { AFDataObject } from '@/engine/base/AFDataObject';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { BackgroundPositioningData } from './BackgroundPositioningData';
import { EditableImageData } from './EditableImageData';

/** A slide's background: one image for the whole slide, or one for each half of a split slide. */
export class BackgroundData extends AFDataObject {
  static className = 'BackgroundData';
  static recordClasses = { primary: EditableImageData, secondary: EditableImageData };

  applyPrimaryBackgroundToFullPage = true;
  primary = createBackgroundImage();
  secondary = createBackgroundImage();

  getAllBackgroundImages(): [EditableImageData, EditableImageData] {
    return [this.primary, this.secondary];
  }

  /** For a part without a background of its own: an empty image that belongs to no slide. */
  getBackgroundImage(part: WorkspacePart): EditableImageData {
    if (part === WorkspacePart.PRIMARY) return this.primary;
    if (part === WorkspacePart.SECONDARY) return this.secondary;
    return new EditableImageData();
  }
}

function createBackgroundImage(): EditableImageData {
  const image = new EditableImageData();
  image.coordinateType = CompCoordinateType.BLEED_BOX;
  image.positioningData = new BackgroundPositioningData();
  return image;
}
