import { Rect } from '@/engine/base/Rect';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import {
  getInnerEdgeMultiplier,
  getSizeMultiplierFromSplitType,
} from '@/engine/model/project/workspaceSplitMultipliers';
import type { SlideReference } from './FindSlideUtil';
import { UnsupportedWorkspacePartAndSplitCombinationError } from './UnsupportedWorkspacePartAndSplitCombinationError';
import { WorkspaceUtil } from './WorkspaceUtil';

/** How a slide is split into pages. */
export class WorkspaceSplitUtil {
  static getSizeMultiplierFromSplitType = getSizeMultiplierFromSplitType;
  static getInnerEdgeMultiplier = getInnerEdgeMultiplier;

  static getWorkspaceSplit(slide: SlideReference, appModels: EditorSegments): WorkspaceSplit {
    // Each print is one page, whatever its workspace says.
    if (appModels.productFamily.productType === ProductType.PRINTS) return WorkspaceSplit.JOINED;
    const workspace = WorkspaceUtil.getWorkspace(slide, appModels);
    if (!workspace) throw new Error('WorkspaceData is null');
    return workspace.splitType;
  }

  static isWorkspaceSplit(slide: SlideReference, appModels: EditorSegments): boolean {
    const split = WorkspaceSplitUtil.getWorkspaceSplit(slide, appModels);
    return split === WorkspaceSplit.HORIZONTAL || split === WorkspaceSplit.VERTICAL;
  }

  /** The part of the slide that a page takes, in fractions of the slide. A joined slide is one page. */
  static getWorkspaceRectArea(workspacePart: WorkspacePart, split: WorkspaceSplit): Rect {
    if (workspacePart === WorkspacePart.BOTH || split === WorkspaceSplit.JOINED) return new Rect(0, 0, 1, 1);
    const isPrimary = workspacePart === WorkspacePart.PRIMARY;
    if (isPrimary || workspacePart === WorkspacePart.SECONDARY) {
      const start = isPrimary ? 0 : 0.5;
      if (split === WorkspaceSplit.HORIZONTAL) return new Rect(start, 0, 0.5, 1);
      if (split === WorkspaceSplit.VERTICAL) return new Rect(0, start, 1, 0.5);
    }
    throw new UnsupportedWorkspacePartAndSplitCombinationError();
  }
}
