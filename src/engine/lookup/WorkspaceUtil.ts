import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProjectData } from '@/engine/model/project/ProjectData';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { FindSlideUtil, type SlideReference } from './FindSlideUtil';
import { pickPhotobookPart } from './pickPhotobookPart';
import { ProjectParamsUtil } from './ProjectParamsUtil';
import { SlidePositionTypeUtil } from './SlidePositionTypeUtil';
import { ThemeUtil } from './ThemeUtil';

/** Which workspace a slide uses. */
export class WorkspaceUtil {
  static getWorkspace(slide: SlideReference, appModels: EditorSegments): WorkspaceData | null {
    const { productFamily, project, presentation } = appModels;
    switch (productFamily.productType) {
      case ProductType.PHOTOBOOK: {
        const index = FindSlideUtil.getSlideIndex(slide, presentation);
        return pickPhotobookPart(index, project.coverWorkspace, project.blockWorkspace);
      }
      case ProductType.CALENDAR:
      case ProductType.SIMPLE_PRODUCT:
      case ProductType.CANVAS:
        return project.workspace;
      case ProductType.PRINTS: {
        const index = FindSlideUtil.getSlideIndex(slide, presentation);
        const slideId = FindSlideUtil.getSlideId(index, presentation);
        return (slideId !== undefined && ProjectParamsUtil.getParamsForSlide(slideId, project)?.workspace) || null;
      }
      default:
        reportUnknownProductType(productFamily.productType);
        return null;
    }
  }

  /** The page sizes that the slide's theme was drawn for. */
  static getDesignWorkspace(slide: SlideReference, appModels: EditorSegments): WorkspaceData | null {
    return ThemeUtil.getThemeBySlideIndex(slide, appModels)?.designWorkspace ?? null;
  }

  /** The flag as it is stored; whether end papers count is `SlidePositionTypeUtil.areEndPapersInUse`. */
  static getEndPaper({ blockWorkspace, workspace }: ProjectData): boolean {
    return (blockWorkspace ?? workspace)?.endPaper ?? false;
  }

  /** The outer page of the first and of the last slide of a book's block. */
  static isEndPaper(slide: SlideReference, workspacePart: WorkspacePart, appModels: EditorSegments): boolean {
    if (workspacePart === WorkspacePart.PRIMARY) return SlidePositionTypeUtil.isFirstEndPage(slide, appModels);
    if (workspacePart === WorkspacePart.SECONDARY) return SlidePositionTypeUtil.isLastEndPage(slide, appModels);
    return false;
  }
}

/** For product types that no rule names: a new one can reach an app that doesn't know it yet. */
export function reportUnknownProductType(productType: string): void {
  YolEditorEventLogger.handleEvent({
    event: `Product type '${productType}' does not define how workspacePages relate to slides`,
    level: 'warning',
    trackAsError: true,
  });
}
