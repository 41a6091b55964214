/*
 * Finds the old and new page dimensions of one slide, has its contents scaled between them, and
 * then records the new dimensions on the slide. Two entry points differ in where the old
 * dimensions come from, a theme's design workspace or the earlier project sizes, and both end in
 * the same scaling step. That step does nothing when the boxes are equal. The recorded sizes are
 * written last, after the contents have been moved.
 */
import { AFRect } from '@/engine/base/AFRect';
import { RectUtil } from '@/engine/base/RectUtil';
import { type WorkspaceDimensions, WorkspaceDimensionsUtil } from '@/engine/geometry/WorkspaceDimensionsUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import { WorkspaceUtil } from '@/engine/lookup/WorkspaceUtil';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { AutoScaleActions, type SlideRecord } from './AutoScaleActions';
import { AutoScaleConfig } from './AutoScaleConfig';
import type { RectsBeforeAutoScaling } from './AutoScaleToBleedboxActions';

export interface AutoScaleOptions {
  /** The project before the change. */
  oldProjectData?: ProjectData | null | undefined;
  /**
   * Component rectangles by id from before the scaling. Snapping to the bleed decides by these and
   * skips a component that has no entry.
   */
  allCompsRectsBeforeRunAutoscaling?: RectsBeforeAutoScaling | undefined;
}

/** Takes one slide from the page sizes that it was laid out for to those that it has now. */
export class AutoScaleSlideActions {
  /** Leaves the slides of themes alone that don't say which pages they were drawn for. */
  static scaleFromThemeDesignWorkspaceToProjectWorkspace(
    record: SlideRecord,
    config: AutoScaleConfig,
    { allCompsRectsBeforeRunAutoscaling }: AutoScaleOptions,
    appModels: EditorSegments,
  ): void {
    const { productFamily, presentation } = appModels;
    const { slideIndex } = record;
    const designWorkspace = WorkspaceUtil.getDesignWorkspace(slideIndex, appModels);
    if (!designWorkspace) return;
    // The design's page is looked up at the same slide index as the project's page below, so the
    // two describe the same slide.
    const oldDimensions = WorkspaceDimensionsUtil.getWorkspaceDimensionsFromWorkspacePage(
      WorkspacePageUtil.getWorkspacePageFromWorkspace(designWorkspace, slideIndex, productFamily, presentation),
    );
    const newDimensions = WorkspaceDimensionsUtil.getWorkspaceDimensionsFromWorkspacePage(
      WorkspacePageUtil.getWorkspacePage(slideIndex, appModels),
    );
    // A missing page on either side ends this quietly, whereas the path from old to new project
    // sizes throws.
    if (!oldDimensions || !newDimensions) return;
    AutoScaleSlideActions.scaleSlide(
      presentation,
      record,
      config,
      oldDimensions,
      newDimensions,
      appModels,
      allCompsRectsBeforeRunAutoscaling,
    );
  }

  static scaleFromOldToNewProjectSizes(
    record: SlideRecord,
    config: AutoScaleConfig,
    { oldProjectData, allCompsRectsBeforeRunAutoscaling }: AutoScaleOptions,
    appModels: EditorSegments,
  ): void {
    const { oldDimensions, newDimensions } = WorkspaceDimensionsUtil.getOldAndNewWorkspaceDimensions(
      record.slideIndex,
      record.slide,
      oldProjectData,
      appModels,
    );
    // Thrown before anything on this slide is changed. In a pass over several slides the error
    // also ends the loop, so slides before this one are already scaled and those after it are not.
    if (!oldDimensions || !newDimensions) throw new Error('Old or new dimensions are not defined.');
    AutoScaleSlideActions.scaleSlide(
      appModels.presentation,
      record,
      config,
      oldDimensions,
      newDimensions,
      appModels,
      allCompsRectsBeforeRunAutoscaling,
    );
  }

  /** From the page that the slide recorded to the one that it has now, with all that lies on it. */
  static scaleToPage(slide: SlideData, appModels: EditorSegments): void {
    const record = { slide, slideIndex: appModels.presentation.getSlideIdx(slide.id) };
    // Must be gathered before the scaling starts, because that changes the components. All
    // components of the slide get an entry, so none is passed over as new when edges are snapped
    // to the bleed.
    const allCompsRectsBeforeRunAutoscaling = new Map(slide.components.map((each) => [each.id, RectUtil.from(each)]));
    const options = { allCompsRectsBeforeRunAutoscaling };
    // No old project is given here, so the old dimensions have to be found from the slide and the
    // present models. If they can't be, the call throws.
    AutoScaleSlideActions.scaleFromOldToNewProjectSizes(record, new AutoScaleConfig(false), options, appModels);
  }

  static scaleSlide(
    presentation: PresentationModel,
    record: SlideRecord,
    config: AutoScaleConfig,
    oldDimensions: WorkspaceDimensions,
    newDimensions: WorkspaceDimensions,
    appModels: EditorSegments,
    rectsBefore?: RectsBeforeAutoScaling,
  ): void {
    // Both boxes have to match for the slide to be skipped. If the bleed grows from 3 to 5 mm
    // around the same content rectangle, the bleed boxes differ and the slide is still scaled.
    // Skipping also leaves the recorded sizes untouched.
    if (
      RectUtil.isEqual(oldDimensions.bleedBoxMM, newDimensions.bleedBoxMM) &&
      RectUtil.isEqual(oldDimensions.contentRectMM, newDimensions.contentRectMM)
    ) {
      return;
    }
    AutoScaleActions.scaleAllComps(
      presentation,
      record,
      config,
      oldDimensions.bleedBoxMM,
      newDimensions.bleedBoxMM,
      oldDimensions.contentRectMM,
      newDimensions.contentRectMM,
      rectsBefore,
      appModels,
    );
    // Comes after the scaling, so if that throws, the slide keeps the sizes that its contents were
    // last laid out for.
    AutoScaleSlideActions.saveWorkspaceSizesInformation(record.slide, newDimensions);
  }

  /** The next change of the page starts from these sizes. */
  static saveWorkspaceSizesInformation(
    slide: SlideData,
    { contentRectMM, bleedBoxMM, spineWidthMM }: WorkspaceDimensions,
  ): void {
    // A box that is missing from the new dimensions leaves the recorded one standing. A slide
    // without a record gets a fresh rectangle to copy into.
    if (contentRectMM)
      slide.workspaceTrimBoxMM = RectUtil.copyFrom(slide.workspaceTrimBoxMM ?? new AFRect(), contentRectMM);
    if (bleedBoxMM)
      slide.workspaceBleedBoxMM = RectUtil.copyFrom(slide.workspaceBleedBoxMM ?? new AFRect(), bleedBoxMM);
    // Compared with undefined rather than tested for truth, so that a spine width of 0 is recorded
    // too.
    if (spineWidthMM !== undefined) slide.workspaceSpineWidthMM = spineWidthMM;
  }
}
