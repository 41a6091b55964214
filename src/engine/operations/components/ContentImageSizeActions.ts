/*
 * Fits the crop of a photo to the slot or background that shows it. A reset lets plain prints
 * settle their layout first, then reads the photo's original size and hands the calculation to
 * ContentImageImageRectActions. Resizing a slot instead measures it before and after the change
 * and adapts the crop it already has.
 */
import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import type { AlignNumericOptions } from '@/engine/base/GeometryUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import { SinglePhotoSlideCropActions } from './SinglePhotoSlideCropActions';

/** Fits photos to the slots and backgrounds that show them. */
export class ContentImageSizeActions {
  static resetImageToFillComp(image: EditableImageData, appModels: EditorSegments): void {
    ContentImageSizeActions.resetImageRectToFill(image, null, appModels);
  }

  /** Shows as much of the photo as fits. On plain prints the crop type of the print first decides where the slot lies. */
  static resetImageRectToFill(
    image: EditableImageData | null | undefined,
    alignment: AlignNumericOptions | null | undefined,
    appModels: EditorSegments,
  ): void {
    if (!image) {
      // A missing image is logged and skipped, so callers may pass one without a check.
      YolEditorEventLogger.handleEvent({
        event: 'resetImageRectToFill on empty compData',
        level: 'debug',
        trackAsError: true,
      });
      return;
    }
    const { productFamily } = appModels;
    if (EditorTypeUtil.isPrints(productFamily) && !EditorTypeUtil.isThemedPrints(productFamily)) {
      // Has to run before the default fitting, which depends on the shape that the slot ends up
      // with.
      SinglePhotoSlideCropActions.applyCropOnNewOrResetImage(image, alignment, appModels);
    }
    ContentImageSizeActions.defaultResetRectToFill(image, alignment, appModels);
  }

  static defaultResetRectToFill(
    image: EditableImageData,
    alignment: AlignNumericOptions | null | undefined,
    appModels: EditorSegments,
  ): void {
    const { fileData } = image;
    if (!fileData) {
      // Without a photo the crop becomes an empty rectangle. Callers that want the whole area have
      // to set it afterwards.
      image.imageRect = new AFRect();
      return;
    }
    image.imageRect ??= new AFRect();
    const photo = LibraryActions.isFileDataAvailable(fileData) ? LibraryActions.getOriginalSize(fileData) : null;
    // While the photo's size is unknown the crop stays as it was, and the flag below is not set.
    if (!photo) return;
    // An odd number of quarter turns swaps the photo's sides: 4000 × 3000 is fitted as 3000 ×
    // 4000. Comparing with 0 also covers turns to the left, since -1 % 2 is -1 in JavaScript.
    if (image.imageRotated % 2 !== 0) SizeUtil.invert(photo);
    ContentImageImageRectActions.setImageRectToFillComp(image, photo, alignment, appModels);
    // Set only after a crop was really calculated, so it tells a fitted photo from one whose size
    // was not there yet.
    image.isCalledResetImageRectToFill = true;
  }

  /** The crop follows the slot's shape. The size is in fractions of the page box that the slot's coordinates refer to. */
  static resizeImageComponent(slot: ContentImageData, size: SizeLike, appModels: EditorSegments): void {
    const slide = slot.getSlide(appModels);
    const page = slide && WorkspacePageUtil.getWorkspacePage(slide.id, appModels);
    // A slot that lies on no slide has no page to measure against, so it cannot be resized.
    if (!page) throw new Error('WorkspacePageData is undefined');
    const box = RectUtil.size(slot.getCoordinatesRectPx(page));
    // The slot's width and height act as factors on the box: 0.5 of 300 is 150. The box is cloned
    // because it is needed unscaled for the second measurement.
    const sizeBefore = SizeUtil.scale(SizeUtil.clone(box), slot);
    // Must stand between the two measurements, as both read the slot's current size.
    CompGeometryActions.changeSize(slot, size, appModels.presentation);
    const sizeAfter = SizeUtil.scale(box, slot);
    ContentImageSizeActions.updateImageRectAfterCompChangedSize(slot, sizeBefore, sizeAfter, appModels);
  }

  static updateImageRectAfterCompChangedSize(
    image: EditableImageData,
    sizeBefore: SizeLike,
    sizeAfter: SizeLike,
    appModels: EditorSegments,
  ): void {
    ContentImageImageRectActions.updateImageRectAfterCompChangedSize(image, sizeBefore, sizeAfter, appModels);
  }
}
