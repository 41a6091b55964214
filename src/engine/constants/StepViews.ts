export const StepViews = {
  BLANK: 'BlankStepView',
  BASIC_EDITOR: 'BasicEditorStepView',
  SIMPLE_EDITOR: 'SimpleEditorStepView',
  PRINTS_EDITOR: 'PrintsEditorView',
  ADVANCED_EDITOR: 'AdvancedEditorView',
  SMART_WIZARD: 'SmartWizardView',
} as const;

export type StepViews = (typeof StepViews)[keyof typeof StepViews];
