import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ThemePageBasedSlideBuildData } from '@/engine/smart/records/ThemePageBasedSlideBuildData';
import type { SmartPageBuildStrategy } from './SmartPageBuildStrategy';
import { SmartSlideBuilderUtil } from './SmartSlideBuilderUtil';

/** Turns the chosen design of a slide into a slide of the book. */
export class ThemePageBasedSlideBuilder {
  constructor(private readonly buildStrategy: SmartPageBuildStrategy) {}

  /** Answers the slide that stands in the place of the given one. */
  buildFromData(
    buildData: ThemePageBasedSlideBuildData,
    presentation: PresentationModel,
    slide: SlideData,
    appModels: EditorSegments,
  ): SlideData {
    const { buildStrategy } = this;
    const newSlide = buildStrategy.getSlideToBuildOn(buildData, slide);
    const newIds = buildStrategy.resetSlideIdsAndReturnIdsMap(newSlide);
    buildStrategy.removeAllUnnecessaryCompsFromDynamicLayoutAssignments(buildData, newSlide, newIds);
    // Before the photos: slots are looked up in the presentation.
    buildStrategy.replaceSlideInPresentation(slide, newSlide, presentation, appModels);
    return SmartSlideBuilderUtil.assignContentToSlide(buildData, newSlide, buildStrategy, newIds, appModels);
  }
}
