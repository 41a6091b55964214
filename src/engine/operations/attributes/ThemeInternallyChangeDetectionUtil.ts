import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { ThemeData } from '@/engine/model/project/ThemeData';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import type { ProjectChange } from './WorkspaceInternallyChangeDetectionUtil';

export interface ThemeChange extends ProjectChange {
  /** Of the part that the theme is for. */
  readonly workspaceChanged: boolean;
  readonly productFamily: ProductFamily;
}

export interface ThemeChangeAnswer {
  readonly hasChanged: boolean;
}

/**
 * Whether a choice of attributes brought another design. An attribute that decides the theme can give the same one
 * again; a new document would then throw away the customer's texts for nothing.
 */
export class ThemeInternallyChangeDetectionUtil {
  static hasThemeChanged(change: ThemeChange): ThemeChangeAnswer {
    return detect(change, (project) => [project.theme, project.workspace]);
  }

  static hasCoverThemeChanged(change: ThemeChange): ThemeChangeAnswer {
    return detect(change, (project) => [project.coverTheme, project.coverWorkspace]);
  }

  static hasBlockThemeChanged(change: ThemeChange): ThemeChangeAnswer {
    return detect(change, (project) => [project.blockTheme, project.blockWorkspace]);
  }
}

function detect(
  { isExistingProjectWhichWasAlreadyLoaded, newProjectData, oldProjectData, workspaceChanged }: ThemeChange,
  select: (project: ProjectData) => [ThemeData | null, WorkspaceData | null],
): ThemeChangeAnswer {
  const [theme, workspace] = select(newProjectData);
  const [oldTheme] = select(oldProjectData);
  const needsNewDesign = workspaceChanged && workspace?.reloadDesignOnWorkspaceChange === true;
  return {
    hasChanged: isExistingProjectWhichWasAlreadyLoaded && (theme?.id !== oldTheme?.id || (needsNewDesign && !!theme)),
  };
}
