/*
 * Tells whether a project's cover has taken on other proportions, by comparing the bleed boxes of
 * slide 0 under the old project and the present one.
 */
import { WorkspaceDimensionsUtil } from '@/engine/geometry/WorkspaceDimensionsUtil';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { AutoScaleUtil } from '@/engine/operations/scaling/AutoScaleUtil';

export class AdaptPresentationUtil {
  /** Only new proportions count, not a new size. A cover whose sizes cannot be told has not changed. */
  static hasWorkspaceChangedOnCover(oldProject: ProjectData | null | undefined, appModels: EditorSegments): boolean {
    try {
      const cover = appModels.presentation.slides.get(0);
      // An empty presentation, or one without a cover, ends here before any sizes are looked up.
      if (!cover || !SlidePositionTypeUtil.hasCover(appModels)) return false;
      const { oldDimensions, newDimensions } = WorkspaceDimensionsUtil.getOldAndNewWorkspaceDimensions(
        0,
        cover,
        oldProject,
        appModels,
      );
      const oldBox = oldDimensions?.bleedBoxMM;
      const newBox = newDimensions?.bleedBoxMM;
      // From 300 by 200 to 450 by 300 the ratio stays 1.5, which is no change.
      return !!oldBox && !!newBox && AutoScaleUtil.hasSlideWidthToHeightRatioChanged(oldBox, newBox);
    } catch {
      return false;
    }
  }
}
