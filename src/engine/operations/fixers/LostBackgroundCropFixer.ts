/*
 * Finds backgrounds that have a file but a crop rectangle that shows nothing, and gives them a new
 * crop that fills their part. Both halves of each slide are checked on their own, and images with
 * a usable crop are left alone.
 */
import { AFRect } from '@/engine/base/AFRect';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import { BackgroundActions } from '@/engine/operations/components/BackgroundActions';
import { BasePresentationFixer } from './BasePresentationFixer';
import type { FixerResult } from './FixingSummary';

/** Crops the backgrounds of the oldest documents, which lost their crops when the format changed. */
export class LostBackgroundCropFixer extends BasePresentationFixer {
  fix(): FixerResult {
    const appModels = this.getAppModels();
    for (const slide of appModels.presentation.slides) {
      for (const part of [WorkspacePart.PRIMARY, WorkspacePart.SECONDARY]) {
        const image = slide.background.getBackgroundImage(part);
        if (!image.fileData || !image.positioningData || showsSomething(image)) continue;
        // The full picture replaces the broken numbers first, so that the reset starts from a
        // finite rectangle.
        image.imageRect = new AFRect(0, 0, 1, 1);
        BackgroundActions.resetBackgroundImageRectToFill(slide, part, appModels);
        this.addToAutofixedItems({ id: image.id });
      }
    }
    return this.getResultToReturn();
  }
}

function showsSomething({ imageRect: { x, y, width, height } }: EditableImageData): boolean {
  // Number.isFinite doesn't convert its argument, so null counts as lost here. An x of 0 is fine,
  // a width of 0 is not.
  return [x, y, width, height].every((value) => Number.isFinite(value)) && width > 0 && height > 0;
}
