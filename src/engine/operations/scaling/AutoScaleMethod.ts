/** Which page sizes a slide's content comes from. */
export const AutoScaleMethod = {
  /** Those that its theme was drawn for. */
  FROM_THEME_DESIGN_WORKSPACE_TO_PROJECT_WORKSPACE: 'fromThemeDesignWorkspaceToProjectWorkspace',
  /** Those of the project before the change, or else those that the slide recorded. */
  FROM_OLD_TO_NEW_PROJECT_SIZES: 'fromOldToNewProjectSizes',
} as const;

export type AutoScaleMethod = (typeof AutoScaleMethod)[keyof typeof AutoScaleMethod];
