/*
 * Turns flags about changed or downloaded themes into the list of scaling passes for a project.
 * Standard projects and books with just a cover or just a block get one pass over all slides;
 * other projects get one for the cover and one for the block, each with its own method.
 */
import { ProjectTypeUtil } from '@/engine/geometry/ProjectTypeUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AutoScaleMethod } from './AutoScaleMethod';
import { AutoScaleSlideRange } from './AutoScaleSlideRange';
import type { AutoScaleStrategyData } from './AutoScaleStrategyData';

/** Which themes of a project are others now, and which designs were downloaded anew. */
export interface ThemeChangeFlags {
  themeChanged?: boolean;
  themeDownloaded?: boolean;
  coverThemeChanged?: boolean;
  coverThemeDownloaded?: boolean;
  blockThemeChanged?: boolean;
  blockThemeDownloaded?: boolean;
}

export class AutoScaleStrategyUtil {
  /** Content that comes from a theme's design is fitted from the design's pages, all other from the project's old ones. */
  static generateAutoScaleStrategyData(
    flags: ThemeChangeFlags,
    { project }: Pick<EditorSegments, 'project'>,
  ): AutoScaleStrategyData[] {
    // Changed and downloaded count alike, and a flag left out counts as false.
    const isThemeNew = flags.themeChanged || flags.themeDownloaded;
    const isCoverNew = flags.coverThemeChanged || flags.coverThemeDownloaded;
    const isBlockNew = flags.blockThemeChanged || flags.blockThemeDownloaded;
    if (ProjectTypeUtil.isStandard(project)) return [strategy(isThemeNew, AutoScaleSlideRange.ALL)];
    if (ProjectTypeUtil.isCoverOnlyBook(project)) return [strategy(isCoverNew, AutoScaleSlideRange.ALL)];
    if (ProjectTypeUtil.isBlockOnlyBook(project)) return [strategy(isBlockNew, AutoScaleSlideRange.ALL)];
    // With only coverThemeChanged set, the cover is fitted from the design's pages and the block
    // from the old project sizes. The general theme flags have no effect here.
    return [strategy(isCoverNew, AutoScaleSlideRange.COVER_ONLY), strategy(isBlockNew, AutoScaleSlideRange.BLOCK_ONLY)];
  }
}

function strategy(isFromDesign: boolean | undefined, slideRange: AutoScaleSlideRange): AutoScaleStrategyData {
  const method = isFromDesign
    ? AutoScaleMethod.FROM_THEME_DESIGN_WORKSPACE_TO_PROJECT_WORKSPACE
    : AutoScaleMethod.FROM_OLD_TO_NEW_PROJECT_SIZES;
  return { method, slideRange };
}
