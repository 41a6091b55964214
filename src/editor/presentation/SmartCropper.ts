import { Rect, type RectRecord } from '@/common/Rect';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import { UnitsUtil } from '@/editor/util/UnitsUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';

/** What it asks of a photo slot. */
export interface CroppedSlot {
  readonly sizeOnPaper: Readonly<SizeLike> | null;
  readonly imageRotated: number;
  readonly isFlippedHorizontally: boolean;
  /** Without what the lab cuts off or folds over, in fractions of the slot. */
  readonly visiblePart: RectRecord;
  /** The nearest crop that the slot can have. */
  fitCrop(crop: Rect): Rect;
}

type CroppedPhoto = Pick<DevicePhoto, 'width' | 'height' | 'importantBoundingBoxes'>;

export const wholePhoto = Rect.create({ x: 0, y: 0, width: 1, height: 1 });

/** Where a window begins that has the focus at that share of its length, as far as the photo reaches. */
const placeWindow = (window: number, share: number, focusStart: number, focusLength: number): number =>
  Math.max(0, Math.min(focusStart + focusLength / 2 - window * share, 1 - window));

const isInView = (focus: SizeLike, view: SizeLike): boolean => focus.width <= view.width && focus.height <= view.height;

/** A focus that doesn't fit would be cut off somewhere anyway. */
const moveTo = (focus: RectRecord, crop: Rect, visiblePart: RectRecord = wholePhoto): Rect =>
  isInView(focus, crop)
    ? crop.with({
        x: placeWindow(crop.width, visiblePart.x + visiblePart.width / 2, focus.x, focus.width),
        y: placeWindow(crop.height, visiblePart.y + visiblePart.height / 2, focus.y, focus.height),
      })
    : crop;

/** Chooses which part of a photo a slot shows: as much as fits its shape, with the important regions in view. */
export const SmartCropper = {
  /** A slot without a page keeps its crop. */
  setBestCropForPhotoInImageSlot(photo: CroppedPhoto, slot: CroppedSlot & { imageRect: Rect }): void {
    const crop = SmartCropper.findBestCrop(photo, slot);
    if (crop) slot.imageRect = crop;
  },

  /** Null for a slot without a page. */
  findBestCrop(photo: CroppedPhoto, slot: CroppedSlot): Rect | null {
    const { sizeOnPaper, imageRotated, isFlippedHorizontally } = slot;
    if (!sizeOnPaper) return null;
    const { width, height, importantBoundingBoxes } = photo;
    const shown = imageRotated % 2 === 0 ? { width, height } : { width: height, height: width };
    const middle = slot.fitCrop(SmartCropper.calculateBestCrop(shown, { x: 0, y: 0, ...shown }, sizeOnPaper));
    if (!importantBoundingBoxes.length) {
      // Heads are mostly in the upper half of a photo that stands upright: a third of what is cut off goes there.
      return shown.height > shown.width ? middle.with({ y: (1 - middle.height) / 3 }) : middle;
    }

    const regions = importantBoundingBoxes.map((box) => {
      // The mirror acts on the photo as it was taken, the turn follows.
      const mirrored = isFlippedHorizontally ? box.with({ x: 1 - (box.x + box.width) }) : box;
      return SmartCropper.applyRotationToBoundingBox(mirrored, { width: 1, height: 1 }, imageRotated);
    });
    const { visiblePart } = slot;
    const view = { width: middle.width * visiblePart.width, height: middle.height * visiblePart.height };
    // As many as fit together, the most important ones first.
    const focus = regions.reduce((chosen, region) => {
      const both = SmartCropper.calculateUnionOfBoundingBoxes([chosen, region]);
      return isInView(both, view) ? both : chosen;
    });
    const crop = moveTo(focus, middle, visiblePart);
    if (imageRotated || focus.height <= view.height) return crop;
    // One that is too high is mostly a person, whose head must stay: at its upper end, or above it where only the clothes
    // stand out. Where the crop has room for it and only the edges would hide some, it begins where the page does.
    const above = focus.height > middle.height ? focus.height / 6 : 0;
    const y = focus.y - above - middle.height * visiblePart.y;
    return crop.with({ y: Math.max(0, Math.min(y, 1 - middle.height)) });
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
    const window = UnitsUtil.pxToRelative({ width, height }, photo);
    const middle = Rect.create({ x: (1 - window.width) / 2, y: (1 - window.height) / 2, ...window });
    return moveTo(UnitsUtil.pxToRelative({ ...focus }, photo), middle);
  },
};
