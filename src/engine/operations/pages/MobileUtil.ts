import { CoverWorkspacePageData, type SpineWidthCalculator } from '@/engine/geometry/CoverWorkspacePageData';
import { SpineUtil } from '@/engine/geometry/SpineUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { EditorTypeUtil } from '@/engine/model/product/EditorTypeUtil';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { host } from '@/engine/ports/host';

export class MobileUtil {
  /** Gives all pages of the project their boxes in millimetres and pixels. Needed after every change of its parameters. */
  static calculateWorkspaceRects(appModels: EditorSegments): void {
    const { project, productFamily } = appModels;
    const { workspace, coverWorkspace, blockWorkspace } = project;
    if (EditorTypeUtil.isPrints(productFamily)) {
      if (!workspace) return;
      const { splitType } = workspace;
      project.params.forEach((params) =>
        params.workspace?.pages.forEach((page) => page.initSizeRects(splitType, productFamily.dpi)),
      );
      return;
    }
    if (workspace) initPages(workspace, productFamily.dpi);
    if (coverWorkspace) MobileUtil.changeWorkspaceToCoverWorkspace(coverWorkspace, false, appModels);
    if (blockWorkspace) initPages(blockWorkspace, productFamily.dpi);
  }

  /** Puts a page that knows its spine in place of the workspace's first one. */
  static changeWorkspaceToCoverWorkspace(
    { pages, splitType }: WorkspaceData,
    forTheme: boolean,
    appModels: EditorSegments,
    calculateSpineWidthMM: SpineWidthCalculator = (models) => SpineUtil.calculateCoverSpineWidthMM(forTheme, models),
  ): void {
    const page = pages.get(0);
    if (!page) return;
    const cover = new CoverWorkspacePageData(calculateSpineWidthMM);
    cover.fillWithWorkspacePageData(page);
    pages.set(0, cover);
    cover.initSizeRectWithAppModels(splitType, appModels);
  }

  /** The family as fonts are known by. Here the names carry no weight. */
  static getFontFamilyWithoutWeight(fontFamily: string): string {
    return fontFamily;
  }

  /** With 0, other work of the thread runs first: long loops stay out of the way of frames and touches. */
  static sleep(milliseconds: number): Promise<void> {
    return milliseconds > 0 ? host.wait(milliseconds) : host.nextTask();
  }
}

function initPages({ pages, splitType }: WorkspaceData, dpi: number): void {
  pages.forEach((page) => page.initSizeRects(splitType, dpi));
}
