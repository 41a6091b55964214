/*
 * Sets the rectangle of a slide's background and the crop of the photo in it. The two resets look
 * the image up by workspace part, take the rectangle from BackgroundDefaultParams and leave the
 * fitting of the photo to ContentImageSizeActions. The two align methods work on an image directly
 * and move its crop without resizing it.
 */
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import { RectUtil } from '@/engine/base/RectUtil';
import { HorizontalAlign } from '@/engine/constants/HorizontalAlign';
import { VerticalAlign } from '@/engine/constants/VerticalAlign';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BackgroundDefaultParams } from './BackgroundDefaultParams';
import { ContentImageSizeActions } from './ContentImageSizeActions';

/** Places the two background images of a slide, and their crops. */
export class BackgroundActions {
  static resetBackgroundSize(slide: SlideData, workspacePart: WorkspacePart, appModels: EditorSegments): void {
    const image = slide.background.getBackgroundImage(workspacePart);
    // The values are copied into the existing image, so references to it stay valid.
    RectUtil.copyFrom(image, BackgroundDefaultParams.getSizeRect(slide, workspacePart, appModels));
  }

  /** The crop keeps its place along an axis without an alignment. */
  static resetBackgroundImageRectToFill(
    slide: SlideData,
    workspacePart: WorkspacePart,
    appModels: EditorSegments,
  ): void {
    const image = slide.background.getBackgroundImage(workspacePart);
    const { positioningData, imageRect, fileData } = image;
    if (!positioningData) throw new Error('positioningData is not defined in backgroundImage');
    // Without a photo there is nothing to fit, and the crop only goes through validateValues.
    // Positioning data is required even then, as the check above comes first.
    if (!fileData) {
      RectUtil.validateValues(imageRect);
      return;
    }
    const { horizontalAlign, verticalAlign } = positioningData;
    // Has to be read before the reset, which writes a new crop. The centre then serves as the
    // alignment value: a crop from 0.2 to 0.4 gives 0.3, which is the share of the free room left
    // before the new crop.
    const centre = RectUtil.centerPoint(imageRect);
    const alignment = {
      hAlign: horizontalAlign === HorizontalAlign.NONE ? centre.x : GeometryUtil.getNumericAlignValue(horizontalAlign),
      vAlign: verticalAlign === VerticalAlign.NONE ? centre.y : GeometryUtil.getNumericAlignValue(verticalAlign),
    };
    ContentImageSizeActions.resetImageRectToFill(image, alignment, appModels);
  }

  static alignHorizontally({ positioningData, imageRect }: EditableImageData): void {
    const align = positioningData?.horizontalAlign;
    if (!align || align === HorizontalAlign.NONE) return;
    // The free room times the alignment: a width of 0.6 aligned right (1) starts at 0.4, and one
    // centred (0.5) at 0.2.
    imageRect.x = (1 - imageRect.width) * GeometryUtil.getNumericAlignValue(align);
  }

  static alignVertically({ positioningData, imageRect }: EditableImageData): void {
    const align = positioningData?.verticalAlign;
    if (!align || align === VerticalAlign.NONE) return;
    imageRect.y = (1 - imageRect.height) * GeometryUtil.getNumericAlignValue(align);
  }
}
