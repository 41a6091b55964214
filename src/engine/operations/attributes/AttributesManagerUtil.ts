/*
 * Tells which designs of a project must be replaced after its parameters changed. It first asks
 * whether the page of a part changed, then passes that answer on to the theme check of the same
 * part.
 */
import { ProductType } from '@/engine/constants/ProductType';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import { ThemeInternallyChangeDetectionUtil } from './ThemeInternallyChangeDetectionUtil';
import { WorkspaceInternallyChangeDetectionUtil } from './WorkspaceInternallyChangeDetectionUtil';

export class AttributesManagerUtil {
  /** Which designs are others now: that of a product of one part, a photobook's cover and its block. */
  static getThemeChangedFlag(
    { project, productFamily }: Pick<EditorSegments, 'project' | 'productFamily'>,
    oldProjectData: ProjectData,
  ): [themeChanged: boolean, coverThemeChanged: boolean, blockThemeChanged: boolean] {
    // The project counts as loaded already; without that the theme check would answer false every
    // time.
    const change = { isExistingProjectWhichWasAlreadyLoaded: true, newProjectData: project, oldProjectData };
    const Workspaces = WorkspaceInternallyChangeDetectionUtil;
    const Themes = ThemeInternallyChangeDetectionUtil;
    if (productFamily.productType !== ProductType.PHOTOBOOK) {
      const workspaceChanged = Workspaces.hasWorkspaceChanged(change);
      return [Themes.hasThemeChanged({ ...change, workspaceChanged, productFamily }).hasChanged, false, false];
    }
    // Cover and block are judged apart, each by its own workspace. If only the cover's page
    // changed, its theme id stayed and its workspace asks for a design reload, the result is
    // false, true, false.
    const coverChange = { ...change, workspaceChanged: Workspaces.hasCoverWorkspaceChanged(change), productFamily };
    const blockChange = { ...change, workspaceChanged: Workspaces.hasBlockWorkspaceChanged(change), productFamily };
    return [
      false,
      Themes.hasCoverThemeChanged(coverChange).hasChanged,
      Themes.hasBlockThemeChanged(blockChange).hasChanged,
    ];
  }
}
