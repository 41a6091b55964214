/** A step inside the editor, or one before the project is created. */
export const StepType = {
  EDITOR: 'editor',
  BLANK: 'blank',
} as const;

export type StepType = (typeof StepType)[keyof typeof StepType];
