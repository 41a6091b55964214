import type { Rect, RectRecord } from '@/common/Rect';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import type { Workspace } from '@/editor/project/Workspace';
import { notBuilt } from '@/editor/util/notBuilt';
import type { SizeLike } from '@/engine/base/geometryTypes';

/** What it asks of a photo slot. */
export interface CroppedSlot {
  readonly workspace: Workspace | null;
  readonly width: number;
  readonly height: number;
  readonly imageRotated: number;
  imageRect: Rect;
}

/** Chooses which part of a photo a slot shows. */
export const SmartCropper = {
  setBestCropForPhotoInImageSlot(
    photo: Pick<DevicePhoto, 'width' | 'height' | 'importantBoundingBoxes'>,
    slot: CroppedSlot,
  ): void {
    notBuilt(photo, slot);
  },

  calculateUnionOfBoundingBoxes: (boxes: readonly RectRecord[]): RectRecord => notBuilt(boxes),

  applyRotationToBoundingBox: (box: RectRecord, photo: Readonly<SizeLike>, quarterTurns: number): RectRecord =>
    notBuilt(box, photo, quarterTurns),

  calculateBestCrop: (photo: Readonly<SizeLike>, focus: RectRecord, slot: Readonly<SizeLike>): Rect =>
    notBuilt(photo, focus, slot),
};
