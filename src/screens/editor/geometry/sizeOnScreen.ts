import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';

/** The room that a slide has on the screen. */
export interface SlideAreaSize {
  /** In points; 0 while it is unknown. */
  readonly width: number;
  /** Width divided by height. */
  readonly aspectRatio: number;
}

type ComponentSize = Pick<ComponentFrame, 'width' | 'height'>;

export const getSizeOnScreen = ({ width, height }: ComponentSize, area: SlideAreaSize): ComponentSize => ({
  width: width * area.width,
  height: (height * area.width) / area.aspectRatio,
});

/** The measure of a shape's border and of its round corners. */
export function getHalfShorterSide(component: ComponentSize, area: SlideAreaSize): number {
  const { width, height } = getSizeOnScreen(component, area);
  return Math.min(width, height) / 2;
}
