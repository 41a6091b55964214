import { ProjectTypeUtil } from '@/engine/geometry/ProjectTypeUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';

/** Which parts of the project got another theme. */
export interface ThemeChangedFlags {
  readonly themeChanged: boolean;
  readonly coverThemeChanged: boolean;
  readonly blockThemeChanged: boolean;
}

export class MergeThemeUtil {
  /** Whether the slide got another theme, and so needs its photos back. */
  static canMerge(
    slideIndex: number,
    { themeChanged, coverThemeChanged, blockThemeChanged }: ThemeChangedFlags,
    { project }: EditorSegments,
  ): boolean {
    if (ProjectTypeUtil.isStandard(project)) return themeChanged;
    if (ProjectTypeUtil.isCoverOnlyBook(project)) return coverThemeChanged;
    if (ProjectTypeUtil.isBlockOnlyBook(project)) return blockThemeChanged;
    return slideIndex === 0 ? coverThemeChanged : blockThemeChanged;
  }
}
