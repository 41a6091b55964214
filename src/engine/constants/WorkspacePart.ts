export const WorkspacePart = {
  NONE: '',
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  SPINE: 'spine',
  BOTH: 'both',
} as const;

export type WorkspacePart = (typeof WorkspacePart)[keyof typeof WorkspacePart];
