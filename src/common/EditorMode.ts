/** How the open project came into the editor. */
export const EditorMode = {
  NEW: 'new',
  EDIT_FROM_CART: 'editFromCart',
  EDIT_FROM_MY_PROJECTS: 'editFromMyProjects',
  EDIT_FROM_CROSS_SELLING: 'editFromCrossSelling',
} as const;

export type EditorMode = (typeof EditorMode)[keyof typeof EditorMode];
