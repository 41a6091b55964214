/*
 * Tells whether a slot has a frame, and prepares a slot for a customer's photo. Preparing sets the
 * file, clears the transform, chooses the rotation and ends with fitting the crop.
 */
import { LibraryUtil } from '@/engine/assets/LibraryUtil';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { TransformData } from '@/engine/base/TransformData';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ContentImageSizeActions } from './ContentImageSizeActions';

/** Three quarter turns clockwise, one to the left. */
const TURNED_TO_SLOT = 3;

export class ContentImageUtil {
  static doesContentImageHaveFrame({ bitmapFrameId, simpleFrame }: ContentImageData): boolean {
    // A simple frame without thickness does not count as a frame.
    return !!bitmapFrameId || !!simpleFrame?.sizeInMM;
  }

  /** Gives a slot the customer's photo, turned so that both are upright or both lie, if asked to. */
  static prepareContentImageData(
    slot: ContentImageData,
    photo: SizeLike & { id: string },
    shouldTurnToSlot: boolean,
    appModels: EditorSegments,
  ): void {
    slot.fileData = LibraryUtil.getFileData(photo.id, RepositoryName.USER_MEDIA);
    slot.transform = new TransformData();
    if (shouldTurnToSlot) {
      // Measured in millimetres, because fractions hide the shape: 0.5 × 0.5 of a 300 × 200 page
      // is a lying slot.
      const { width, height } = ComponentDataUtil.getCompDataMMRect(slot, appModels);
      // A square slot or a square photo is never turned, since the comparisons are strict.
      const isTurned = height > width ? photo.height < photo.width : height < width && photo.height > photo.width;
      slot.imageRotated = isTurned ? TURNED_TO_SLOT : 0;
    }
    // Comes after the rotation, which decides which side of the photo counts as its width.
    ContentImageSizeActions.resetImageRectToFill(slot, null, appModels);
  }
}
