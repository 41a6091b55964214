import type { ThemePageInfo } from './ThemePageInfo';
import type { WorkspacePartAssignment } from './WorkspacePartAssignment';

/** Everything that the slide builder needs for one slide. */
export interface ThemePageBasedSlideBuildData {
  themePage: ThemePageInfo;
  primaryLayoutAssigment: WorkspacePartAssignment | null;
  secondaryLayoutAssigment: WorkspacePartAssignment | null;
  bothLayoutAssigment: WorkspacePartAssignment | null;
  /** The photos have an ornament each, in place of one for all. */
  ornamentsFromLayoutModifiers: boolean;
}
