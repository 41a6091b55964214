import { BindUtil } from '@/engine/base/BindUtil';
import type { RectLike } from '@/engine/base/geometryTypes';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import type { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { type WorkspaceDimensions, WorkspaceDimensionsUtil } from '@/engine/geometry/WorkspaceDimensionsUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { MergeThemePreservingImageRectUtil } from './MergeThemePreservingImageRectUtil';

/** What a customer's work consists of that a new theme keeps. */
export class MergeThemeComponentActions {
  /** Slot by slot, in their order. An empty old slot leaves what the theme shows; surplus photos are dropped. */
  static contentImageCopyFileData(
    oldSlide: SlideData,
    newSlide: SlideData,
    slideIndex: number,
    oldProject: ProjectData,
    appModels: EditorSegments,
  ): void {
    const oldImages = oldSlide.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE);
    const newImages = newSlide.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE);
    const { oldDimensions, newDimensions } = WorkspaceDimensionsUtil.getOldAndNewWorkspaceDimensions(
      slideIndex,
      oldSlide,
      oldProject,
      appModels,
    );

    for (const [i, newImage] of newImages.entries()) {
      const oldImage = oldImages[i];
      if (!oldImage?.fileData) continue;
      const oldWorkspaceRectMM = getCoordinatesBoxMM(oldImage, oldDimensions);
      const newWorkspaceRectMM = getCoordinatesBoxMM(newImage, newDimensions);
      if (
        oldWorkspaceRectMM &&
        newWorkspaceRectMM &&
        MergeThemePreservingImageRectUtil.shouldPreserveImageRect({
          oldImage,
          newImage,
          oldWorkspaceRectMM,
          newWorkspaceRectMM,
        })
      ) {
        ContentImageActions.setFileDataAndPreserveImageRect(
          oldImage,
          newImage,
          oldWorkspaceRectMM,
          newWorkspaceRectMM,
          appModels,
        );
      } else {
        const { id, repository } = oldImage.fileData;
        ContentImageActions.setFileDataWithoutSmartCrop(newImage.id, id, repository as RepositoryName, appModels);
      }
    }
  }

  /** Text by text, in their order, as with photos. The look is that of the new theme. */
  static labelCopyText(oldSlide: SlideData, newSlide: SlideData): void {
    const oldLabels = getEditableLabels(oldSlide);
    for (const [i, newLabel] of getEditableLabels(newSlide).entries()) {
      const text = oldLabels[i]?.text;
      if (text) newLabel.text = text;
    }
  }

  static mergeCalendarCelebrations(oldPresentation: PresentationModel, newPresentation: PresentationModel): void {
    const { userCelebrations } = oldPresentation.additionalFields;
    if (userCelebrations) {
      newPresentation.additionalFields.userCelebrations = BindUtil.cloneBindArray(userCelebrations);
    }
  }
}

const getEditableLabels = (slide: SlideData): VarnelLabelData[] =>
  slide
    .getAllComponentOfType<VarnelLabelData>(SlideCompType.VARNEL_LABEL)
    .filter(({ state }) => state !== SlideCompState.LOCKED);

/** The box of the page that the slot's place is a fraction of. */
function getCoordinatesBoxMM(
  { coordinateType }: ContentImageData,
  dimensions: WorkspaceDimensions | undefined,
): RectLike | null | undefined {
  return coordinateType === CompCoordinateType.BLEED_BOX ? dimensions?.bleedBoxMM : dimensions?.contentRectMM;
}
