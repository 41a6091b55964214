import { Size } from '@/engine/base/Size';
import { WorkspaceInnerEdgeType } from '@/engine/constants/WorkspaceInnerEdgeType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';

/** How many pages a slide is wide and high. */
export function getSizeMultiplierFromSplitType(split: string): Size {
  if (split === WorkspaceSplit.HORIZONTAL) return new Size(2, 1);
  if (split === WorkspaceSplit.VERTICAL) return new Size(1, 2);
  return new Size(1, 1);
}

/** How many inner-edge bleeds widen and heighten a slide; only separate pages carry them. */
export function getInnerEdgeMultiplier(edgeInnerType: string, split: string): { width: number; height: number } {
  const bleeds = edgeInnerType === WorkspaceInnerEdgeType.SEPARATE_PAGES ? 2 : 0;
  return {
    width: split === WorkspaceSplit.HORIZONTAL ? bleeds : 0,
    height: split === WorkspaceSplit.VERTICAL ? bleeds : 0,
  };
}
