/*
 * Moves prints to the parameter sets of their new attribute values and fits their contents to the
 * new format. The sets must be in the project already, with their rectangles calculated. Prints
 * are handled one after another on the documents passed in, and sets left without prints are
 * removed at the end.
 */
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { AttributeId } from '@/engine/constants/AttributeId';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import { WorkspaceDimensionsUtil } from '@/engine/geometry/WorkspaceDimensionsUtil';
import type { AttributeValues } from '@/engine/lookup/AttributesUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import { ProjectParamsActions } from '@/engine/model/project/ProjectParamsActions';
import type { SlideCopyData } from '@/engine/model/project/SlideCopyData';
import { SinglePhotoSlideCropActions } from '@/engine/operations/components/SinglePhotoSlideCropActions';
import { SinglePhotoSlideCropUtil } from '@/engine/operations/components/SinglePhotoSlideCropUtil';
import { MobileUtil } from '@/engine/operations/pages/MobileUtil';
import { ProjectActions } from '@/engine/operations/pages/ProjectActions';
import { AutoScaleSlideActions } from '@/engine/operations/scaling/AutoScaleSlideActions';
import { AttributesChangeDetectionUtil } from './AttributesChangeDetectionUtil';

/** One print that is to be made with other attribute values. */
export interface PrintChange {
  oldAttributeValues: AttributeValues;
  newAttributeValues: AttributeValues;
  /**
   * Must belong to the project being changed, as this very object is put into the new set.
   */
  slideCopy: SlideCopyData;
}

export class PrintsChangeAttributeForSlidesActions {
  /** A print that can't be changed is reported, and the others go on. */
  static async applyChangedParamsToSlides(changes: readonly PrintChange[], appModels: EditorSegments): Promise<void> {
    for (const change of changes) {
      try {
        changePrint(change, appModels);
      } catch (error) {
        YolEditorEventLogger.handleEvent({
          event: 'PrintsChangeAttributeForSlidesActions.applyChangedParamsToSlides',
          level: 'error',
          trackAsError: true,
          showToUser: true,
          error,
        });
      }
      // Gives other waiting tasks a turn between two prints, so a long list doesn't block the page
      // in one go.
      await MobileUtil.sleep(0);
    }
    // Has to wait for the last print, since a set that looks empty earlier may still be the target
    // of a later change.
    ProjectActions.removeParamsWithoutSlideCopies(appModels.project);
  }
}

function changePrint(change: PrintChange, appModels: EditorSegments): void {
  const { presentation, productFamily, project } = appModels;
  const { slideCopy, newAttributeValues } = change;
  const slide = presentation.getSlide(slideCopy.slideId);
  if (!slide) return;
  const slots = slide.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE);
  // While the print still has its old format.
  const rectsBefore = slots.map((slot) => slot.getRenderRectInPixels(slide, appModels));

  // Looked up before anything is changed, so a print whose set is missing keeps its old one.
  const params = ProjectParamsUtil.getParamWithAttributes(newAttributeValues, project);
  if (!params) throw new Error('The project has no parameters for the new attribute values');
  // From here on the slide is measured in its new format, which is why the old rectangles were
  // taken above.
  ProjectParamsActions.addSlideCopiesAfToParam(slideCopy, params, project);
  // A change that leaves the format alone, such as one of paper only, is complete with the move.
  if (!hasFormatChanged(change, productFamily)) return;
  const template = project.projectSave?.extraData.cachedSlideForThemedPrints;
  // The template says which page it was made for, so the whole slide can be scaled and no crop
  // needs separate care.
  if (template?.workspaceBleedBoxMM) {
    AutoScaleSlideActions.scaleToPage(slide, appModels);
    return;
  }
  // Or the next opening would scale the print to this format once more.
  const page = WorkspacePageUtil.getWorkspacePage(slide.id, appModels);
  const dimensions = WorkspaceDimensionsUtil.getWorkspaceDimensionsFromWorkspacePage(page);
  if (dimensions) AutoScaleSlideActions.saveWorkspaceSizesInformation(slide, dimensions);

  if (!EditorTypeUtil.isThemedPrints(productFamily)) {
    // A plain print is treated as a single photo: only its first slot is cropped anew, starting
    // from its old rectangle.
    const [slot] = slots;
    if (slot) SinglePhotoSlideCropActions.applyCropWhenChangingExistingImage(slot, rectsBefore[0]!, appModels);
    return;
  }
  // Of a template that doesn't say which page it fits, every print has the design's own sizes. So only the crops follow.
  slots.forEach((slot, i) => {
    // Each slot is paired by index with its own old rectangle, so the list of slots must keep its
    // order between the two measurements.
    const rect = slot.getRenderRectInPixels(slide, appModels);
    ContentImageImageRectActions.updateImageRectAfterCompChangedSize(slot, rectsBefore[i]!, rect, appModels);
  });
}

function hasFormatChanged(
  { oldAttributeValues, newAttributeValues }: PrintChange,
  productFamily: ProductFamily,
): boolean {
  const changed = AttributesChangeDetectionUtil.detectChangedAttributes(
    oldAttributeValues,
    newAttributeValues,
    productFamily,
  );
  // Several attributes can decide the page together, such as its size and its orientation.
  if (changed.workspace) return true;
  // Another crop type counts as a new format even on the same page, as the photo must be cropped
  // anew, but only in families that have this attribute.
  const isCropTypeChanged = oldAttributeValues[AttributeId.CROP_TYPE] !== newAttributeValues[AttributeId.CROP_TYPE];
  return SinglePhotoSlideCropUtil.haveCropTypeAttribute(productFamily) && isCropTypeChanged;
}
