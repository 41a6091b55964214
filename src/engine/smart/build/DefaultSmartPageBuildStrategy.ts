import { LibraryActions } from '@/engine/assets/LibraryActions';
import { BindUtil } from '@/engine/base/BindUtil';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { ContentImageActions } from '@/engine/operations/components/ContentImageActions';
import { SlideActions } from '@/engine/operations/slides/SlideActions';
import type { ThemePageBasedSlideBuildData } from '@/engine/smart/records/ThemePageBasedSlideBuildData';
import type { PhotosOnSlide, SmartPageBuildStrategy } from './SmartPageBuildStrategy';
import { SmartSlideBuilderUtil } from './SmartSlideBuilderUtil';
import { type CollageOnSlide, ThemePageLayoutAssignAction } from './ThemePageLayoutAssignAction';

/** Puts a copy of the theme's slide in the place of the old slide. */
export class DefaultSmartPageBuildStrategy implements SmartPageBuildStrategy {
  getSlideToBuildOn({ themePage }: ThemePageBasedSlideBuildData, { smartThemePageConfig }: SlideData): SlideData {
    const newSlide = BindUtil.cloneAFDataObject(themePage.slide);
    newSlide.smartThemePageConfig.themePageInfoId = smartThemePageConfig.themePageInfoId;
    return newSlide;
  }

  resetSlideIdsAndReturnIdsMap(newSlide: SlideData): Map<string, string> {
    return SmartSlideBuilderUtil.resetSlideIdsAndReturnIdsMap(newSlide);
  }

  removeAllUnnecessaryCompsFromDynamicLayoutAssignments(
    buildData: ThemePageBasedSlideBuildData,
    newSlide: SlideData,
    idsReplacementMap: ReadonlyMap<string, string>,
  ): void {
    SmartSlideBuilderUtil.removeAllPossibleContentImagesFromDynamicLayoutAssignments(
      buildData,
      newSlide,
      idsReplacementMap,
    );
  }

  replaceSlideInPresentation(
    oldSlide: SlideData,
    newSlide: SlideData,
    presentation: PresentationModel,
    appModels: EditorSegments,
  ): void {
    const index = presentation.getSlideIdx(oldSlide.id);
    const isSelected = index === presentation.getSelectedSlideIdx();
    presentation.slides.set(index, newSlide);
    // Else the selection would name a slide that is gone.
    if (isSelected) presentation.selectedSlideId = newSlide.id;
    if (isSelected || index === 0) SlideActions.switchSlide(newSlide.id, appModels);
    newSlide.components.forEach((component) => AddRemoveComponentAction.onComponentCreated(component, appModels));
  }

  /** A photo that is gone leaves its slot empty. */
  assignImagesToExistingSlideComponents(
    { componentsMap, idsReplacementMap }: PhotosOnSlide,
    appModels: EditorSegments,
  ): void {
    for (const [slotId, photoId] of componentsMap) {
      const newId = idsReplacementMap.get(slotId) ?? '';
      if (LibraryActions.isUserPhotoAvailable(photoId)) {
        ContentImageActions.setFileData(newId, photoId, RepositoryName.USER_MEDIA, appModels);
      } else {
        ContentImageActions.cleanImage(newId, appModels);
      }
    }
  }

  buildFromReadyJson(collage: CollageOnSlide, appModels: EditorSegments): void {
    ThemePageLayoutAssignAction.setLayoutForDefaultSmartPageBuildStrategy(collage, appModels);
  }
}
