import type { RectRecord } from '@/common/Rect';

interface Size {
  readonly width: number;
  readonly height: number;
}

export interface CroppedPhoto {
  /** The visible part, in fractions of the photo after its quarter turns. */
  readonly imageRect: RectRecord;
  /** Quarter turns, clockwise. */
  readonly imageRotated: number;
  readonly photo: {
    /** Width divided by height. */
    readonly ratio: number;
  };
}

export const isRotated90or270 = (quarterTurns: number): boolean => quarterTurns === 1 || quarterTurns === 3;

function calculateStandardPhotoRect(slot: Size, imageRect: RectRecord): RectRecord {
  const width = slot.width / imageRect.width;
  const height = slot.height / imageRect.height;
  return { x: -imageRect.x * width, y: -imageRect.y * height, width, height };
}

function calculatePhotoRectFor90or270Rotation(slot: Size, imageRect: RectRecord, ratio: number): RectRecord {
  const isHeightDecisive = ratio < 1 && slot.height / ratio > slot.width;
  const width = isHeightDecisive ? slot.height / imageRect.height : (slot.width / imageRect.width) * ratio;
  const height = isHeightDecisive ? width / ratio : slot.width / imageRect.width;
  return {
    x: -((width - height) / 2 + height * imageRect.x),
    y: -((height - width) / 2 + width * imageRect.y),
    width,
    height,
  };
}

/**
 * Where the whole photo lies so that the slot shows exactly its crop, in the unit of the slot's size. It is the box of
 * the photo before its quarter turns, which go about the box's centre.
 */
export function calculatePhotoRect(slot: Size, { imageRect, imageRotated, photo }: CroppedPhoto): RectRecord {
  return isRotated90or270(imageRotated)
    ? calculatePhotoRectFor90or270Rotation(slot, imageRect, photo.ratio)
    : calculateStandardPhotoRect(slot, imageRect);
}
