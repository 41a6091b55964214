/** The drawing order of what is stacked on a slide. */
export const SlideLayerDepth = {
  SKIN_BACKGROUND: 0,
  /** Of the first component; the others follow one by one. */
  SLIDE_COMPONENT: 100,
  SKIN_FOREGROUND: 1000,
  DRAG_INDICATOR: 1200,
  PRESENTATION_PAGE_BUTTON: 1300,
} as const;
