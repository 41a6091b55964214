import { LibraryActions } from '@/engine/assets/LibraryActions';
import { AFRect } from '@/engine/base/AFRect';
import { GeometryUtil, type AlignNumericOptions } from '@/engine/base/GeometryUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { MobileError } from '@/engine/base/MobileError';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { SinglePhotoSlideCropType } from './SinglePhotoSlideCropType';
import { SinglePhotoSlideCropUtil } from './SinglePhotoSlideCropUtil';

/** Only photo slots can be turned on their page. */
type PrintImage = EditableImageData & Partial<Pick<ContentImageData, 'orientation'>>;

/** An instant photo: a square window on a card, all in centimetres. */
const CARD = { width: 10.2, height: 12.7 };
const CARD_WINDOW = new Rect(0.7, 0.7, 8.8, 8.8);

/** Lays out a print, a slide of one photo, by its crop type. */
export class SinglePhotoSlideCropActions {
  /** For a photo that was just put in or reset. Paints the paper, too; the caller fills the slot with the photo. */
  static applyCropOnNewOrResetImage(
    image: PrintImage,
    _alignment: AlignNumericOptions | null | undefined,
    appModels: EditorSegments,
  ): void {
    reportFailures('applyCropOnNewOrResetImage', image, appModels, () => {
      const photo = getPhotoToCrop(image);
      if (!photo) return;
      image.isCalledResetImageRectToFill = true;
      const slide = image.getSlide(appModels)!;
      SinglePhotoSlideCropActions.updateBackground(slide, appModels);
      placeSlot(image, slide, photo, appModels);
    });
  }

  /**
   * After a change of crop type or paper: another border can have another colour. The crop follows the slot's shape from
   * the rectangle (pixels) it had before.
   */
  static applyCropWhenChangingExistingImage(image: PrintImage, rectBefore: SizeLike, appModels: EditorSegments): void {
    reportFailures('applyCropWhenChangingExistingImage', image, appModels, () => {
      const photo = getPhotoToCrop(image);
      if (!photo) return;
      const slide = image.getSlide(appModels)!;
      SinglePhotoSlideCropActions.updateBackground(slide, appModels);
      const type = placeSlot(image, slide, photo, appModels);
      if (type === SinglePhotoSlideCropType.PHOTO_FIT_TO_PRINT) return;
      const rect = image.getRenderRectInPixels(slide, appModels);
      ContentImageImageRectActions.updateImageRectAfterCompChangedSize(image, rectBefore, rect, appModels);
    });
  }

  static initImageRectDataAndCheckIfCropCanBeApplied(image: PrintImage): boolean {
    image.imageRect ??= new AFRect();
    return image.fileData !== null;
  }

  /** In pixels, as the photo was taken; nothing for a photo that isn't there. */
  static getOriginalImageSize({ fileData }: PrintImage): SizeLike | null {
    if (!fileData || !LibraryActions.isFileDataAvailable(fileData)) return null;
    const size = LibraryActions.getOriginalSize(fileData);
    return size && size.width > 0 && size.height > 0 ? size : null;
  }

  /** The page in pixels, as the turned print sees it. */
  static getSlideRenderSize(image: PrintImage, slide: SlideData, appModels: EditorSegments): SizeLike {
    const size = slide.getRenderSize(false, appModels);
    return image.orientation ? SizeUtil.invert(size) : size;
  }

  static getPhotoW2H(image: PrintImage, photo: SizeLike): number {
    const ratio = SizeUtil.w2h(photo);
    // The difference of two turns can be negative.
    return image.imageRotationAfterOrientation % 2 === 0 ? ratio : 1 / ratio;
  }

  static updateBackground(slide: SlideData, appModels: EditorSegments): void {
    const { primary } = slide.background;
    primary.backgroundColor = UnitsUtil.colorHex2Dec(SinglePhotoSlideCropUtil.getFrameColor(slide, appModels));
    primary.opacity = 1;
    primary.renderBackgroundColor = true;
    primary.fileData = null;
    primary.imageRect = new AFRect(0, 0, 1, 1);
    RectUtil.copyFrom(primary, new Rect(0, 0, 1, 1));
  }

  /** The whole photo, as large as the paper allows. */
  static updateCompWhenPhotoFitToPrint(image: PrintImage, page: SizeLike, photoRatio: number): void {
    const rect = GeometryUtil.getMaxAlignedRectInBoundSize(photoRatio, page.width, page.height);
    RectUtil.copyFrom(image, turnToPage(image, RectUtil.normalize(rect, page)));
    image.imageRect = new AFRect(0, 0, 1, 1);
  }

  /** A frame that leaves no room for the photo changes nothing. */
  static updateCompWhenPhotoFillWithFrame(
    image: PrintImage,
    page: SizeLike,
    frameWidth: number,
    { presentation }: EditorSegments,
  ): void {
    const across = frameWidth / page.width;
    const down = frameWidth / page.height;
    if (across >= 0.5 || down >= 0.5) return;
    const rect = new Rect(across, down, 1 - 2 * across, 1 - 2 * down);
    CompGeometryActions.changeRect(image, turnToPage(image, rect), presentation);
  }

  static updateCompWhenPolaroid(image: PrintImage, { presentation }: EditorSegments): void {
    CompGeometryActions.changeRect(image, RectUtil.$normalize(CARD_WINDOW, CARD), presentation);
  }

  static updateCompWhenPhotoFillToPrint(image: PrintImage, { presentation }: EditorSegments): void {
    CompGeometryActions.changeRect(image, new Rect(0, 0, 1, 1), presentation);
  }
}

function getPhotoToCrop(image: PrintImage): SizeLike | null {
  const canBeCropped = SinglePhotoSlideCropActions.initImageRectDataAndCheckIfCropCanBeApplied(image);
  return canBeCropped ? SinglePhotoSlideCropActions.getOriginalImageSize(image) : null;
}

function placeSlot(
  image: PrintImage,
  slide: SlideData,
  photo: SizeLike,
  appModels: EditorSegments,
): SinglePhotoSlideCropType {
  const type = SinglePhotoSlideCropUtil.getCropType(slide, appModels);
  const page = SinglePhotoSlideCropActions.getSlideRenderSize(image, slide, appModels);
  switch (type) {
    case SinglePhotoSlideCropType.PHOTO_FIT_TO_PRINT: {
      const ratio = SinglePhotoSlideCropActions.getPhotoW2H(image, photo);
      SinglePhotoSlideCropActions.updateCompWhenPhotoFitToPrint(image, page, ratio);
      break;
    }
    case SinglePhotoSlideCropType.PHOTO_FILL_WITH_FRAME: {
      const frameWidth = SinglePhotoSlideCropUtil.getFrameWidthPxForFillWithFrame(slide, appModels);
      SinglePhotoSlideCropActions.updateCompWhenPhotoFillWithFrame(image, page, frameWidth, appModels);
      break;
    }
    case SinglePhotoSlideCropType.POLAROID:
      SinglePhotoSlideCropActions.updateCompWhenPolaroid(image, appModels);
      break;
    default:
      SinglePhotoSlideCropActions.updateCompWhenPhotoFillToPrint(image, appModels);
  }
  return type;
}

/** From the axes of the turned print to those of its page, in place. */
function turnToPage<T extends RectLike>(image: PrintImage, rect: T): T {
  if (image.orientation) RectUtil.invert(rect);
  return rect;
}

/** One print that can't be laid out is worth a warning, with what is needed to find it. */
function reportFailures(operation: string, image: PrintImage, appModels: EditorSegments, work: () => void): void {
  try {
    work();
  } catch (cause) {
    const name = `SinglePhotoSlideCropActions.${operation}`;
    const itemId = image.fileData?.id;
    const slideId = appModels.presentation.getSlideWithComp(image.id)?.id;
    throw new MobileError({
      message: `${name} itemId=${itemId}`,
      level: 'warning',
      extra: { itemId, compId: image.id, slideId },
      originalError: new Error(name, { cause }),
    });
  }
}
