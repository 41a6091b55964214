import { BindUtil } from '@/engine/base/BindUtil';
import type { RectLike } from '@/engine/base/geometryTypes';
import { CompCoordinateType } from '@/engine/constants/CompCoordinateType';
import { RepositoryName } from '@/engine/constants/RepositoryName';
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
  /** The old theme's pictures go with it. Those of the new one give way only where the photos have no other room. */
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

    for (const [oldImage, newImage] of matchPlaces(oldImages, newImages, hasCustomerPhoto, hasThemePhoto)) {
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
        const { id, repository } = oldImage.fileData!;
        ContentImageActions.setFileDataWithoutSmartCrop(newImage.id, id, repository as RepositoryName, appModels);
      }
    }
  }

  /** Written words stay. Ready-made ones stay only where the new theme has none. */
  static labelCopyText(oldSlide: SlideData, newSlide: SlideData): void {
    const oldLabels = getEditableLabels(oldSlide);
    const newLabels = getEditableLabels(newSlide);
    for (const [i, newLabel] of newLabels.entries()) {
      const { text, readyMadeText } = oldLabels[i] ?? newLabel;
      if (newLabel.isEmpty() && text) Object.assign(newLabel, { text, readyMadeText });
    }
    for (const [{ text }, newLabel] of matchPlaces(oldLabels, newLabels, isWritten)) {
      // The new theme may have the very same words: they stay written ones.
      Object.assign(newLabel, { text, readyMadeText: '' });
    }
  }

  static mergeCalendarCelebrations(oldPresentation: PresentationModel, newPresentation: PresentationModel): void {
    const { userCelebrations } = oldPresentation.additionalFields;
    if (userCelebrations) {
      newPresentation.additionalFields.userCelebrations = BindUtil.cloneBindArray(userCelebrations);
    }
  }
}

/**
 * What is kept of the old page, in its order, with the places on the new one: the same ones where there is room for all,
 * then others, and those of the last choice only at the end. What finds no place is left out.
 */
function matchPlaces<T>(
  old: readonly T[],
  places: readonly T[],
  isKept: (component: T) => boolean,
  isLastChoice: (place: T) => boolean = () => false,
): [kept: T, place: T][] {
  const kept = old.filter(isKept);
  const rank = (i: number) => (isLastChoice(places[i]!) ? 2 : 0) + (i < old.length && isKept(old[i]!) ? 0 : 1);
  return [...places.keys()]
    .sort((a, b) => rank(a) - rank(b))
    .slice(0, kept.length)
    .sort((a, b) => a - b)
    .map((place, i) => [kept[i]!, places[place]!]);
}

const hasThemePhoto = ({ fileData }: ContentImageData) => fileData?.repository === RepositoryName.THEME_PHOTO;
const hasCustomerPhoto = (image: ContentImageData) => !image.isEmpty() && !hasThemePhoto(image);

const isWritten = (label: VarnelLabelData) => !label.isEmpty() && label.text !== label.readyMadeText;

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
