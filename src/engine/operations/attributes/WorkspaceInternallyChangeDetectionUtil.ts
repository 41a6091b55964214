import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';

export interface ProjectChange {
  /** A project that is only being made has no content yet that a change could touch. */
  readonly isExistingProjectWhichWasAlreadyLoaded: boolean;
  readonly newProjectData: ProjectData;
  readonly oldProjectData: ProjectData;
}

/**
 * Whether a choice of attributes brought other pages. Formats can share an id, and each reply brings new objects, so all
 * that is stored of the pages counts.
 */
export class WorkspaceInternallyChangeDetectionUtil {
  static hasWorkspaceChanged(change: ProjectChange): boolean {
    return hasChanged(change, ({ workspace }) => workspace);
  }

  static hasCoverWorkspaceChanged(change: ProjectChange): boolean {
    return hasChanged(change, ({ coverWorkspace }) => coverWorkspace);
  }

  static hasBlockWorkspaceChanged(change: ProjectChange): boolean {
    return hasChanged(change, ({ blockWorkspace }) => blockWorkspace);
  }
}

function hasChanged(
  { isExistingProjectWhichWasAlreadyLoaded, newProjectData, oldProjectData }: ProjectChange,
  select: (project: ProjectData) => WorkspaceData | null,
): boolean {
  if (!isExistingProjectWhichWasAlreadyLoaded) return false;
  return JSON.stringify(select(newProjectData)) !== JSON.stringify(select(oldProjectData));
}
