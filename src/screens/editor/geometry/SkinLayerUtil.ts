import type { SkinLayer } from '@/editor/project/SkinLayer';
import { percent } from './componentFrame';

type PlacedLayer = Pick<
  SkinLayer,
  | 'offsetX'
  | 'offsetY'
  | 'slideHeight'
  | 'imageWidth'
  | 'imageHeight'
  | 'horizontalSnapEdge'
  | 'verticalSnapEdge'
  | 'aspectRatio'
  | 'zIndex'
>;

type Length = number | `${number}%`;

export interface SkinLayerStyle {
  readonly position: 'absolute';
  readonly left?: Length;
  readonly right?: Length;
  readonly top?: Length;
  readonly bottom?: Length;
  readonly width?: Length;
  readonly height?: Length;
  readonly aspectRatio?: number;
  readonly zIndex: number;
}

export type SlideStyle = Omit<SkinLayerStyle, 'aspectRatio' | 'zIndex' | 'width' | 'height' | 'position'> & {
  readonly position?: 'absolute';
};

/** How far the slide lies inside the layer's picture, in fractions of it. Nothing without the picture's size. */
function getOffset({ offsetX, offsetY, imageWidth, imageHeight }: PlacedLayer) {
  return imageWidth && imageHeight ? { x: offsetX / imageWidth, y: offsetY / imageHeight } : undefined;
}

export const SkinLayerUtil = {
  getLayerStyle(layer: PlacedLayer, index: number): SkinLayerStyle {
    const { horizontalSnapEdge, verticalSnapEdge, slideHeight, imageHeight = 0, aspectRatio, zIndex } = layer;
    // The first layer fills the box; the others reach out of it as far as the slide lies inside.
    const offset = index > 0 ? getOffset(layer) : undefined;
    const side = slideHeight >= imageHeight ? 'height' : 'width';
    return {
      position: 'absolute',
      [horizontalSnapEdge]: offset ? percent(-offset.x) : 0,
      [verticalSnapEdge]: offset ? percent(-offset.y) : 0,
      // What has no shape of its own, such as a plain colour, fills the box.
      ...(aspectRatio ? { [side]: '100%' } : { width: '100%', height: '100%' }),
      aspectRatio,
      zIndex,
    };
  },

  /** The slide has the same distance from both edges of an axis. */
  getSlideStyle(layer: PlacedLayer): SlideStyle {
    const offset = getOffset(layer);
    if (!offset) return { [layer.horizontalSnapEdge]: 0, [layer.verticalSnapEdge]: 0 };
    const [x, y] = [percent(offset.x), percent(offset.y)];
    return { position: 'absolute', left: x, right: x, top: y, bottom: y };
  },

  /** Width to height of the slide inside a box that has the layer's shape. */
  getSlideAspectRatio(layer: PlacedLayer | undefined, wrapperAspectRatio: number): number {
    const offset = layer && getOffset(layer);
    const [across, down] = offset ? [1 - 2 * offset.x, 1 - 2 * offset.y] : [1, 1];
    return across > 0 && down > 0 ? (wrapperAspectRatio * across) / down : wrapperAspectRatio;
  },
};
