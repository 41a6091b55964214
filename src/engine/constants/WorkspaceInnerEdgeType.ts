/** Whether the two pages of a split slide each carry a bleed of their own where they meet. */
export const WorkspaceInnerEdgeType = {
  SEPARATE_PAGES: 'separate_pages',
  OVERLAPPING_PAGES: 'overlapping_pages',
} as const;

export type WorkspaceInnerEdgeType = (typeof WorkspaceInnerEdgeType)[keyof typeof WorkspaceInnerEdgeType];
