import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';

export const percent = (fraction: number): `${number}%` => `${fraction * 100}%`;

/** Where a component lies on the slide area. It turns about its top-left corner. */
export interface FrameStyle {
  readonly position: 'absolute';
  readonly left: `${number}%`;
  readonly top: `${number}%`;
  readonly width: `${number}%`;
  /** Texts have none: they are as high as they are long. */
  readonly height?: `${number}%`;
  readonly transform?: string;
  readonly transformOrigin?: string;
}

/** Fractions of the slide as places on whatever size it is drawn at, without measuring anything. */
export const getFrameStyle = ({ x, y, width, height, rotation }: ComponentFrame): FrameStyle => ({
  ...getTextFrameStyle({ x, y, width, rotation }),
  height: percent(height),
});

export const getTextFrameStyle = ({
  x,
  y,
  width,
  rotation,
}: Pick<ComponentFrame, 'x' | 'y' | 'width' | 'rotation'>): FrameStyle => ({
  position: 'absolute',
  left: percent(x),
  top: percent(y),
  width: percent(width),
  ...(rotation && { transform: `rotate(${rotation}deg)`, transformOrigin: 'top left' }),
});
