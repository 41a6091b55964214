export const StepTypes = {
  BLANK: 'blank',
  EDITOR: 'editor',
  SMART_WIZARD: 'smart_wizard',
} as const;

export type StepTypes = (typeof StepTypes)[keyof typeof StepTypes];
