import { Rect, type RectRecord } from '@/common/Rect';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import type { SizeLike } from '@/engine/base/geometryTypes';

/** What it asks of a photo slot. */
export interface CroppedSlot {
  readonly sizeOnPaper: Readonly<SizeLike> | null;
  readonly imageRotated: number;
  readonly isFlippedHorizontally: boolean;
}

type CroppedPhoto = Pick<DevicePhoto, 'width' | 'height' | 'importantBoundingBoxes'>;

export const wholePhoto = Rect.create({ x: 0, y: 0, width: 1, height: 1 });

/** Where a window of that length begins that has the focus in its middle, as far as the photo reaches. */
const placeWindow = (length: number, window: number, focusStart: number, focusLength: number): number =>
  Math.max(0, Math.min(focusStart + (focusLength - window) / 2, length - window));

/** Chooses which part of a photo a slot shows: as much as fits its shape, with the important regions in view. */
export const SmartCropper = {
  /** A slot without a page keeps its crop. */
  setBestCropForPhotoInImageSlot(photo: CroppedPhoto, slot: CroppedSlot & { imageRect: Rect }): void {
    const crop = SmartCropper.findBestCrop(photo, slot);
    if (crop) slot.imageRect = crop;
  },

  /** Null for a slot without a page. */
  findBestCrop(photo: CroppedPhoto, slot: CroppedSlot): Rect | null {
    const { sizeOnPaper } = slot;
    if (!sizeOnPaper) return null;
    const { width, height, importantBoundingBoxes } = photo;
    // Without regions the whole photo is the focus, which puts the window into its middle.
    const focus = SmartCropper.calculateUnionOfBoundingBoxes(importantBoundingBoxes);
    const focusInPixels = {
      // The mirror acts on the photo as it was taken, the turn follows.
      x: (slot.isFlippedHorizontally ? 1 - (focus.x + focus.width) : focus.x) * width,
      y: focus.y * height,
      width: focus.width * width,
      height: focus.height * height,
    };
    const isTurned = slot.imageRotated % 2 !== 0;
    const shown = isTurned ? { width: height, height: width } : { width, height };
    const crop = SmartCropper.calculateBestCrop(
      shown,
      SmartCropper.applyRotationToBoundingBox(focusInPixels, photo, slot.imageRotated),
      sizeOnPaper,
    );
    const isMarked = importantBoundingBoxes.length > 0;
    let { y } = crop;
    if (isMarked && focus.height > crop.height && !slot.imageRotated) {
      // Of people, their clothes or all of them are marked. Where that doesn't fit, their heads are at its upper end.
      y = Math.max(0, Math.min(focus.y - focus.height / 6, 1 - crop.height));
    } else if (!isMarked && shown.height > shown.width) {
      // Heads are mostly in the upper half of a photo that stands upright: a third of what is cut off goes there.
      y = (1 - crop.height) / 3;
    }
    return crop.with({ y });
  },

  /** The whole photo when there are none. */
  calculateUnionOfBoundingBoxes(boxes: readonly RectRecord[]): RectRecord {
    if (!boxes.length) return wholePhoto;
    const x = Math.min(...boxes.map((box) => box.x));
    const y = Math.min(...boxes.map((box) => box.y));
    return {
      x,
      y,
      width: Math.max(...boxes.map((box) => box.x + box.width)) - x,
      height: Math.max(...boxes.map((box) => box.y + box.height)) - y,
    };
  },

  /** Where a region of a photo lies after that many quarter turns clockwise. `photo` is the size before them. */
  applyRotationToBoundingBox(box: RectRecord, photo: Readonly<SizeLike>, quarterTurns: number): RectRecord {
    const { x, y, width, height } = box;
    const right = photo.width - (x + width);
    const bottom = photo.height - (y + height);
    switch (quarterTurns) {
      case 1:
        return { x: bottom, y: x, width: height, height: width };
      case 2:
        return { x: right, y: bottom, width, height };
      case 3:
        return { x: y, y: right, width: height, height: width };
      default:
        return box;
    }
  },

  /** In fractions of the photo. Photo and focus are in pixels of the photo as it is shown, the slot in millimetres. */
  calculateBestCrop(photo: Readonly<SizeLike>, focus: RectRecord, slot: Readonly<SizeLike>): Rect {
    // Something without a size has no shape to follow.
    if (!(photo.width > 0 && photo.height > 0 && slot.width > 0 && slot.height > 0)) return wholePhoto;
    const ratio = slot.width / slot.height;
    const isPhotoWider = photo.width / photo.height > ratio;
    const width = isPhotoWider ? photo.height * ratio : photo.width;
    const height = isPhotoWider ? photo.height : photo.width / ratio;
    // A focus that doesn't fit would be cut off somewhere anyway.
    const isInView = focus.width <= width && focus.height <= height;
    const { x, y, ...size } = isInView ? focus : { x: 0, y: 0, ...photo };
    return Rect.create({
      x: placeWindow(photo.width, width, x, size.width) / photo.width,
      y: placeWindow(photo.height, height, y, size.height) / photo.height,
      width: width / photo.width,
      height: height / photo.height,
    });
  },
};
