/** What the app shows of the projects that it thinks out. */
export const AutoCreationState = {
  PROGRESS: 'progress',
  /** The app may not see all photos. */
  PERMISSION: 'permission',
  PROJECTS: 'projects',
  NOTHING_TO_SHOW: 'nothingToShow',
} as const;

export type AutoCreationState = (typeof AutoCreationState)[keyof typeof AutoCreationState];
