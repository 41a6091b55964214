import type { ProjectData } from '@/engine/model/project/ProjectData';

type MaybeProject = ProjectData | null | undefined;

/** Tells books of which only the cover or only the block is ordered. A book with both is none of these kinds. */
export class ProjectTypeUtil {
  static isStandard(project: MaybeProject): boolean {
    if (!project) throw new Error('someone tried to check if project is standard when project data is empty');
    return !!project.workspace && !project.coverWorkspace && !project.blockWorkspace;
  }

  static isCoverOnlyBook(project: MaybeProject): boolean {
    if (!project)
      throw new Error('someone tried to check if project is cover without block when project data is empty');
    return !!project.coverWorkspace && !project.blockWorkspace;
  }

  static isBlockOnlyBook(project: MaybeProject): boolean {
    if (!project)
      throw new Error('someone tried to check if project is block without cover when project data is empty');
    return !!project.blockWorkspace && !project.coverWorkspace;
  }
}
