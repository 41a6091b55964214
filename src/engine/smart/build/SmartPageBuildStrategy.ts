import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ThemePageBasedSlideBuildData } from '@/engine/smart/records/ThemePageBasedSlideBuildData';
import type { CollageOnSlide } from './ThemePageLayoutAssignAction';

/** Designed slots of a slide with their photos, by the ids of the theme's slots. */
export interface PhotosOnSlide {
  componentsMap: ReadonlyMap<string, string>;
  idsReplacementMap: ReadonlyMap<string, string>;
  slide: SlideData;
}

/** How a slide is made from a theme page. The steps run in this order. */
export interface SmartPageBuildStrategy {
  getSlideToBuildOn(buildData: ThemePageBasedSlideBuildData, slide: SlideData): SlideData;
  resetSlideIdsAndReturnIdsMap(newSlide: SlideData): Map<string, string>;
  removeAllUnnecessaryCompsFromDynamicLayoutAssignments(
    buildData: ThemePageBasedSlideBuildData,
    newSlide: SlideData,
    idsReplacementMap: ReadonlyMap<string, string>,
  ): void;
  replaceSlideInPresentation(
    oldSlide: SlideData,
    newSlide: SlideData,
    presentation: PresentationModel,
    appModels: EditorSegments,
  ): void;
  assignImagesToExistingSlideComponents(photos: PhotosOnSlide, appModels: EditorSegments): void;
  buildFromReadyJson(collage: CollageOnSlide, appModels: EditorSegments): void;
}
