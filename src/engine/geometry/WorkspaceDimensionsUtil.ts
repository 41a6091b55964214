import type { AFRect } from '@/engine/base/AFRect';
import type { SlideReference } from '@/engine/lookup/FindSlideUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { CoverWorkspacePageData } from './CoverWorkspacePageData';

/** The page sizes that a slide's content is, or was, laid out for. */
export interface WorkspaceDimensions {
  bleedBoxMM: AFRect | null;
  /** The trim box. */
  contentRectMM: AFRect | null;
  /** Only covers have a spine. */
  spineWidthMM?: number | undefined;
}

export class WorkspaceDimensionsUtil {
  /** The rectangles are the page's own. */
  static getWorkspaceDimensionsFromWorkspacePage(
    page: WorkspacePageData | null | undefined,
  ): WorkspaceDimensions | undefined {
    if (!page) return undefined;
    const { bleedBoxMM, contentRectMM } = page;
    const spineWidthMM = page instanceof CoverWorkspacePageData ? page.currentSpineWidthMM : undefined;
    return { bleedBoxMM, contentRectMM, spineWidthMM };
  }

  static getWorkspaceDimensionsFromSlide(slide: SlideData | null | undefined): WorkspaceDimensions | undefined {
    if (!slide) return undefined;
    return {
      bleedBoxMM: slide.workspaceBleedBoxMM?.clone() ?? null,
      contentRectMM: slide.workspaceTrimBoxMM?.clone() ?? null,
      spineWidthMM: slide.workspaceSpineWidthMM ?? undefined,
    };
  }

  /** Without the project as it was before the change, the sizes that the slide itself recorded are the old ones. */
  static getOldAndNewWorkspaceDimensions(
    slideReference: SlideReference,
    slide: SlideData,
    previousProject: ProjectData | null | undefined,
    appModels: EditorSegments,
  ): { oldDimensions: WorkspaceDimensions | undefined; newDimensions: WorkspaceDimensions | undefined } {
    const dimensionsIn = (project: ProjectData) =>
      WorkspaceDimensionsUtil.getWorkspaceDimensionsFromWorkspacePage(
        WorkspacePageUtil.getWorkspacePage(slideReference, { ...appModels, project }),
      );
    return {
      oldDimensions:
        (previousProject && dimensionsIn(previousProject)) ??
        WorkspaceDimensionsUtil.getWorkspaceDimensionsFromSlide(slide),
      newDimensions: dimensionsIn(appModels.project),
    };
  }
}
