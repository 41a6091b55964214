import { AFDataObject } from '@/engine/base/AFDataObject';
import { BindArray } from '@/engine/base/BindArray';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { WorkspacePageData } from './WorkspacePageData';

/** The page formats of a product, of a photobook's cover or of its block, and how a slide is split into pages. */
export class WorkspaceData extends AFDataObject {
  static className = 'WorkspaceData';
  static recordClasses = { pages: WorkspacePageData };

  id = '';
  /** Photo resolutions in dpi below which a slot warns of a low and of a very low quality. */
  photoDpiWarning = 0;
  photoDpiError = 0;
  /** The first and the last page of the block are end papers. */
  endPaper = false;
  pages = new BindArray<WorkspacePageData>();
  /** Every slide then uses the first format. */
  allowMoreSlidesThanPages = false;
  splitType: WorkspaceSplit = WorkspaceSplit.JOINED;
  reloadDesignOnWorkspaceChange = false;

  /** Makes the boxes in millimetres exist as soon as a project is read. */
  static __initAfterDeserialization(workspace: WorkspaceData): void {
    workspace.pages.forEach((page) => page.initSizeRects(workspace.splitType));
  }
}
