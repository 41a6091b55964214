/** The step components that the app can show. The engine knows more of them. */
export const StepComponentViews = {
  SELECTOR_TILED_LIST_MEDIUM: 'SelectorTiledListMediumView',
  TEMPLATED_COMPONENT: 'TemplatedComponentView',
} as const;

export type StepComponentViews = (typeof StepComponentViews)[keyof typeof StepComponentViews];
