/** Whether the photos of one slide are shared out over two collages. */
export const LayoutAssignmentStrategy = {
  SPLIT: 'split',
  NO_SPLIT: 'no_split',
} as const;

export type LayoutAssignmentStrategy = (typeof LayoutAssignmentStrategy)[keyof typeof LayoutAssignmentStrategy];
