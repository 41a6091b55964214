import type { ProjectData } from './ProjectData';
import type { ProjectParamsData } from './ProjectParamsData';
import type { SlideCopyData } from './SlideCopyData';

type SlideCopies = SlideCopyData | Iterable<SlideCopyData>;

/** Changes of the slide copies: which slides are ordered with which attribute combination. */
export class ProjectParamsActions {
  static addSlideCopiesAfToParamAfterDeserialization(copies: SlideCopies, params: ProjectParamsData): void {
    params.slideCopiesAF.pushArray(toList(copies));
  }

  /** Moves the copies' slides to one combination: a slide belongs to at most one of a project. */
  static addSlideCopiesAfToParam(copies: SlideCopies, params: ProjectParamsData, project: ProjectData): void {
    for (const copy of toList(copies)) {
      ProjectParamsActions.removeSlideCopyAfFromParams(copy.slideId, project);
      params.slideCopiesAF.push(copy);
    }
  }

  static removeSlideCopyAfFromParams(slideId: string, project: ProjectData | null | undefined): void {
    project?.params?.forEach((params) => params.slideCopiesAF.removeWhere({ slideId }));
  }
}

/** A plain copy, since the list given may be one that is about to change. */
function toList(copies: SlideCopies): SlideCopyData[] {
  return Symbol.iterator in copies ? [...copies] : [copies];
}
