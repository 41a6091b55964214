import { ProductType } from '@/engine/constants/ProductType';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import type { WorkspaceData } from '@/engine/model/project/WorkspaceData';
import { WorkspacePage } from './WorkspacePage';

/** The page formats of a product, of a photobook's cover or of its block. */
export class Workspace {
  readonly id: string;
  readonly pages: readonly WorkspacePage[];
  /** Photo resolutions in dpi below which a slot is of low and of very low quality. */
  readonly photoDpiWarning: number;
  readonly photoDpiError: number;
  /** Every slide then has the first format. */
  readonly allowMoreSlidesThanPages: boolean;
  /** They are end papers. */
  readonly areFirstAndLastPageNotEditable: boolean;

  constructor(private readonly originalJson: WorkspaceData) {
    this.id = originalJson.id;
    this.pages = originalJson.pages.map((page) => new WorkspacePage(page, originalJson.splitType));
    this.photoDpiWarning = originalJson.photoDpiWarning;
    this.photoDpiError = originalJson.photoDpiError;
    this.allowMoreSlidesThanPages = originalJson.allowMoreSlidesThanPages;
    this.areFirstAndLastPageNotEditable = SlidePositionTypeUtil.areEndPapersInUse({ blockWorkspace: originalJson });
  }

  getWorkspacePageBySlideIndex(slideIndex: number, productType: ProductType): WorkspacePage | undefined {
    switch (productType) {
      case ProductType.PHOTOBOOK:
      case ProductType.CALENDAR:
      case ProductType.PRINTS:
        return this.pages[0];
      case ProductType.SIMPLE_PRODUCT:
      case ProductType.CANVAS:
        return this.pages[this.allowMoreSlidesThanPages ? 0 : slideIndex];
      default:
        return undefined;
    }
  }

  toServerJSON(): WorkspaceData {
    return this.originalJson;
  }
}
