import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';

/** Where the slide being built stands in the book. */
export interface SlidePositionInfo {
  isFirstCluster: boolean;
  isLastCluster: boolean;
  useEndPapers: boolean;
  isCoverOnlyBook: boolean;
  isBlockOnlyBook: boolean;
  isSlideCover: boolean;
  slideId: string;
  workspacePage: WorkspacePageData | null | undefined;
}
