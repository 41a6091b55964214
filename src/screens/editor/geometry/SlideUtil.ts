import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';

/** How slides are drawn. The engine's `SlideUtil` works on their documents. */
export const SlideUtil = {
  /** The count is that of all components drawn. Those that are always on top keep their order among themselves. */
  getComponentZIndex: (component: { readonly isAlwaysOnTop: boolean }, componentCount: number, index: number): number =>
    (component.isAlwaysOnTop ? componentCount : 0) + SlideLayerDepth.SLIDE_COMPONENT + index,
};
