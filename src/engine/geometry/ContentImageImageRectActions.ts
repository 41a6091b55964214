import { GeometryUtil, type AlignNumericOptions } from '@/engine/base/GeometryUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { LibraryActions } from '@/engine/assets/LibraryActions';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ComponentDataUtil } from './ComponentDataUtil';
import { ContentImageBorderUtils, type ImageRectBorder } from './ContentImageBorderUtils';

/** Keeps the crop window of a photo inside the photo and in the shape of its slot. */
export class ContentImageImageRectActions {
  /** Shrinks a window that is larger than the image about its centre, then moves it inside. Changes it in place. */
  static fixImageRectInImage(
    component: EditableImageData,
    window: RectLike,
    withBorder: boolean,
    appModels: EditorSegments,
  ): void {
    // Few products have a border, and measuring one walks the document at every frame of a pinch.
    const hasBorder =
      withBorder &&
      ContentImageBorderUtils.isBorder(ContentImageBorderUtils.getImageRectBorderMM(component, appModels));
    const fixed = RectUtil.from(window);
    if (hasBorder) ContentImageBorderUtils.addBorderToImageRect(component, fixed, appModels);
    if (ContentImageImageRectActions.isImageRectFittingInsideImage(fixed)) return;
    ContentImageImageRectActions.fitInImage(fixed);
    if (hasBorder) ContentImageBorderUtils.subtractBorderFromImageRect(component, fixed, appModels);
    storeWindow(window, fixed);
  }

  /** The same for a window by itself. */
  static fitInImage<Window extends RectLike>(window: Window): Window {
    const { width, height } = window;
    const ratio = width / height;
    if (window.width > 1) {
      window.width = 1;
      window.height = 1 / ratio;
      window.y += (height - window.height) / 2;
    }
    if (window.height > 1) {
      window.height = 1;
      window.width = ratio;
      window.x += (width - window.width) / 2;
    }
    window.x = NumberUtil.cap(window.x, 0, 1 - window.width);
    window.y = NumberUtil.cap(window.y, 0, 1 - window.height);
    return window;
  }

  static isImageRectFittingInsideImage({ x, y, width, height }: RectLike): boolean {
    return x >= 0 && y >= 0 && x + width <= 1 && y + height <= 1 && width > 0 && height > 0;
  }

  /** Shows as much of the image as the slot's shape allows. The size is that of the image after its quarter turns. */
  static setImageRectToFillComp(
    component: EditableImageData,
    imageSize: SizeLike,
    alignment: AlignNumericOptions | null | undefined,
    appModels: EditorSegments,
  ): void {
    const slot = ComponentDataUtil.getCompDataMMRect(component, appModels);
    const { left, top, right, bottom } = ContentImageBorderUtils.getImageRectBorderMM(component, appModels);
    const ratio = (slot.width + left + right) / (slot.height + top + bottom);
    const { width, height } = imageSize;
    const window = GeometryUtil.getMaxAlignedRectInBoundSize(ratio, width, height, alignment ?? undefined);
    RectUtil.normalize(window, imageSize);
    ContentImageBorderUtils.subtractBorderFromImageRect(component, window, appModels);
    storeWindow(component.imageRect, window);
  }

  /**
   * Gives the window the slot's new shape. It keeps its centre and its diagonal in image pixels, so the photo keeps its
   * scale; a window that spanned the image still does. What goes round the edges counts as a part of the slot, or the
   * photo would creep to one side at each change. Only the shapes of the two sizes count, so any unit serves.
   */
  static updateImageRectAfterCompChangedSize(
    component: EditableImageData,
    sizeBefore: SizeLike,
    sizeAfter: SizeLike,
    appModels: EditorSegments,
  ): void {
    const { imageRect: window } = component;
    const image = getShownImageSize(component, sizeBefore);
    // A slot that has no size yet has no shape either, and would leave a window of no numbers.
    if (!image || ![image, sizeBefore, sizeAfter].every(hasArea)) return;

    const border = measureBorder(component, sizeAfter, appModels);
    const wholeBefore = addBorder(sizeBefore, border);
    const wholeAfter = addBorder(sizeAfter, border);
    const used = {
      x: window.x - (window.width * border.left) / sizeBefore.width,
      y: window.y - (window.height * border.top) / sizeBefore.height,
      width: window.width * (wholeBefore.width / sizeBefore.width),
      height: window.height * (wholeBefore.height / sizeBefore.height),
    };

    const spansImage = Math.max(used.width, used.height) > almostAll;
    const ratioBefore = SizeUtil.w2h(wholeBefore);
    const ratio = SizeUtil.w2h(wholeAfter);
    const heightPx = used.height * image.height * (Math.hypot(ratioBefore, 1) / Math.hypot(ratio, 1));
    const size = SizeUtil.normalize({ width: heightPx * ratio, height: heightPx }, image);
    if (size.width > 1) SizeUtil.scale(size, 1 / size.width);
    if (size.height > 1) SizeUtil.scale(size, 1 / size.height);
    const { width, height } = spansImage ? GeometryUtil.getFitSizeWithRatioInBoundSize(SizeUtil.w2h(size), 1, 1) : size;

    const fitted = ContentImageImageRectActions.fitInImage({
      x: used.x + (used.width - width) / 2,
      y: used.y + (used.height - height) / 2,
      width,
      height,
    });
    storeWindow(window, {
      x: fitted.x + (fitted.width * border.left) / wholeAfter.width,
      y: fitted.y + (fitted.height * border.top) / wholeAfter.height,
      width: fitted.width * (sizeAfter.width / wholeAfter.width),
      height: fitted.height * (sizeAfter.height / wholeAfter.height),
    });
  }
}

/** Of an image's side: less comes from rounding. */
const almostAll = 1 - 1e-6;

/** In the unit of the slot's size. */
function measureBorder(component: EditableImageData, slot: SizeLike, appModels: EditorSegments): ImageRectBorder {
  const border = ContentImageBorderUtils.getImageRectBorderMM(component, appModels);
  if (!ContentImageBorderUtils.isBorder(border)) return border;
  const unit = slot.width / ComponentDataUtil.getCompDataMMRect(component, appModels).width;
  const { left, top, right, bottom } = border;
  return { left: left * unit, top: top * unit, right: right * unit, bottom: bottom * unit };
}

function addBorder(slot: SizeLike, { left, top, right, bottom }: ImageRectBorder): SizeLike {
  return SizeUtil.grow(SizeUtil.clone(slot), left + right, top + bottom);
}

/**
 * After its quarter turns. The pixels of a theme's own photo aren't known, so it is measured on the paper, where it would
 * go on around the slot that shows a part of it: only its shape counts.
 */
function getShownImageSize({ fileData, imageRect, imageRotated }: EditableImageData, slot: SizeLike): SizeLike | null {
  if (!fileData) return null;
  if (fileData.repository === RepositoryName.THEME_PHOTO) return SizeUtil.normalize(slot, imageRect);
  const image = LibraryActions.isFileDataAvailable(fileData) ? LibraryActions.getOriginalSize(fileData) : null;
  return image && imageRotated % 2 !== 0 ? SizeUtil.invert(image) : image;
}

function hasArea({ width, height }: SizeLike): boolean {
  return Number.isFinite(width) && Number.isFinite(height) && width > 0 && height > 0;
}

/** A window that shows nothing keeps the old one: the customer's crop would be lost, or saved as null. */
function storeWindow(target: RectLike, window: RectLike): void {
  if (hasArea(window) && Number.isFinite(window.x) && Number.isFinite(window.y)) RectUtil.copyFrom(target, window);
}
