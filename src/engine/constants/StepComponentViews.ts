export const StepComponentViews = {
  SELECTOR_COMBOBOX_IMAGE_AND_TEXT: 'SelectorComboboxImageAndTextView',
  SELECTOR_COMBOBOX_TEXT: 'SelectorComboboxTextView',
  SELECTOR_TILED_LIST_BIG: 'SelectorTiledListBigView',
  SELECTOR_TILED_LIST_MEDIUM: 'SelectorTiledListMediumView',
  TEMPLATED_COMPONENT: 'TemplatedComponentView',
} as const;

export type StepComponentViews = (typeof StepComponentViews)[keyof typeof StepComponentViews];
