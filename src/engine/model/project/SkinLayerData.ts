import { AFDataObject } from '@/engine/base/AFDataObject';
import { SkinLayerSnapEdge } from '@/engine/constants/SkinLayerSnapEdge';
import { SkinLayerType } from '@/engine/constants/SkinLayerType';

/** An image or a flat colour drawn behind or in front of a slide. */
export class SkinLayerData extends AFDataObject {
  static className = 'SkinLayerData';

  id = '';
  /** Depth: below zero behind the slide's content, else in front of it. */
  position = 0;
  type: SkinLayerType = SkinLayerType.COLOR;
  url = '';
  colorHex = '';
  /** The slide area inside the image, in image pixels: its margins on both sides, and its size. */
  offsetX = 0;
  offsetY = 0;
  slideWidth = 0;
  slideHeight = 0;
  /** The slide's edges that the layer is anchored to. */
  verticalSnapEdge: SkinLayerSnapEdge = SkinLayerSnapEdge.TOP;
  horizontalSnapEdge: SkinLayerSnapEdge = SkinLayerSnapEdge.LEFT;
  /** The whole image, in pixels; 0 while unknown. */
  imageWidth = 0;
  imageHeight = 0;
}
