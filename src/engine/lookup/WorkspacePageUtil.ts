import { Size } from '@/engine/base/Size';
import { ProductType } from '@/engine/constants/ProductType';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ProductFamily } from '@/engine/model/product/ProductFamily';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { FindSlideUtil, type SlideReference } from './FindSlideUtil';
import { ProjectParamsUtil } from './ProjectParamsUtil';
import { SlideFinder } from './SlideFinder';
import { WorkspaceSplitUtil } from './WorkspaceSplitUtil';
import { reportUnknownProductType, WorkspaceUtil } from './WorkspaceUtil';

/** Which page format a slide has. */
export class WorkspacePageUtil {
  static getWorkspacePage(slide: SlideReference, appModels: EditorSegments): WorkspacePageData | undefined {
    const { productFamily, project, presentation } = appModels;
    if (productFamily.productType === ProductType.PRINTS) {
      const slideId = FindSlideUtil.getSlideId(slide, presentation);
      if (slideId === undefined) return undefined;
      return ProjectParamsUtil.getParamsForSlide(slideId, project)?.workspace?.pages.get(0);
    }
    const index = FindSlideUtil.getSlideIndex(slide, presentation);
    const workspace = WorkspaceUtil.getWorkspace(index, appModels);
    if (!workspace) return undefined;
    return WorkspacePageUtil.getWorkspacePageFromWorkspace(workspace, index, productFamily, presentation);
  }

  static getWorkspacePageFromWorkspace(
    workspace: WorkspaceData,
    slide: SlideReference,
    productFamily: ProductFamily,
    presentation: PresentationModel,
  ): WorkspacePageData | undefined {
    switch (productFamily.productType) {
      case ProductType.PHOTOBOOK:
      case ProductType.CALENDAR:
      case ProductType.PRINTS:
        return workspace.pages.get(0);
      case ProductType.CANVAS:
      case ProductType.SIMPLE_PRODUCT:
        if (workspace.allowMoreSlidesThanPages) return workspace.pages.get(0);
        return workspace.pages.get(FindSlideUtil.getSlideIndex(slide, presentation));
      default:
        reportUnknownProductType(productFamily.productType);
        return undefined;
    }
  }

  /** One page of the slide, in pixels. Of two separate pages it includes one inner bleed. */
  static getWorkspaceSizePx(slide: SlideReference, appModels: EditorSegments): Size {
    const index = SlideFinder.getSlideIndex(slide, appModels.presentation);
    const rect = WorkspacePageUtil.getWorkspacePage(index, appModels)?.contentRectPX;
    if (!rect) throw new Error('Slide workspace page rect not found');
    const split = WorkspaceSplitUtil.getWorkspaceSplit(index, appModels);
    const pages = WorkspaceSplitUtil.getSizeMultiplierFromSplitType(split);
    return new Size(rect.width / pages.width, rect.height / pages.height);
  }
}
