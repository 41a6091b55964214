/** How a slide is divided into pages: side by side, one above the other, or not at all. */
export const WorkspaceSplit = {
  HORIZONTAL: 'split_h',
  VERTICAL: 'split_v',
  JOINED: 'joined',
} as const;

export type WorkspaceSplit = (typeof WorkspaceSplit)[keyof typeof WorkspaceSplit];
