import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { AttributeValues } from '@/engine/lookup/AttributesUtil';
import { ProjectParamsUtil } from '@/engine/lookup/ProjectParamsUtil';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { ProjectParamsActions } from '@/engine/model/project/ProjectParamsActions';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { SlideCopyData } from '@/engine/model/project/SlideCopyData';

/** Which slides a project orders, and with which attribute combination. */
export class ProjectActions {
  /** Orders the slide once, with the given combination or the project's first one. */
  static addSlideCopyToProject(
    attributeValues: AttributeValues | null | undefined,
    slideId: string,
    project: ProjectData,
  ): void {
    const params = attributeValues
      ? ProjectParamsUtil.getParamWithAttributes(attributeValues, project)
      : project.params.get(0);
    if (params) {
      ProjectParamsActions.addSlideCopiesAfToParam(new SlideCopyData(slideId, 1), params, project);
      return;
    }
    YolEditorEventLogger.handleEvent({
      event: 'Project does not contain param with required attributes',
      level: 'error',
      trackAsError: true,
      showToUser: true,
    });
  }

  static removeSlideCopyFromProject(slideId: string, project: ProjectData): void {
    ProjectParamsUtil.getParamsForSlide(slideId, project)?.slideCopiesAF.removeWhere({ slideId });
    ProjectActions.removeParamsWithoutSlideCopies(project);
  }

  static removeParamsWithoutSlideCopies({ params }: ProjectData): void {
    params.forEach((entry) => {
      if (entry.slideCopiesAF.length === 0) params.remove(entry);
    });
  }

  /** A slide that two combinations order stays with the later one. */
  static removeSlideCopiesWithoutSlide(project: ProjectData, presentation: PresentationModel): void {
    const slideIds = new Set(presentation.slides.pluck('id'));
    const params = project.params.toArray();
    // All lists are read before one is filled again: filling takes the slide's copies out of every other list.
    const kept = params.map(({ slideCopiesAF }) => slideCopiesAF.filter(({ slideId }) => slideIds.has(slideId)));
    params.forEach(({ slideCopiesAF }) => slideCopiesAF.clear());
    params.forEach((entry, i) => ProjectParamsActions.addSlideCopiesAfToParam(kept[i]!, entry, project));
  }
}
