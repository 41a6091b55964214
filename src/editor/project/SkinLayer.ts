import { SlideLayerDepth } from '@/editor/kinds/SlideLayerDepth';
import type { SkinLayerSnapEdge } from '@/engine/constants/SkinLayerSnapEdge';
import type { SkinLayerType } from '@/engine/constants/SkinLayerType';
import type { SkinLayerData } from '@/engine/model/project/SkinLayerData';

/** A picture or a plain colour behind or in front of a slide. */
export class SkinLayer {
  readonly id: string;
  /** Below zero behind the slide, else in front of it. */
  readonly position: number;
  readonly type: SkinLayerType;
  readonly url: string;
  readonly colorHex: string;
  /** The slide inside the picture, in the picture's pixels. */
  readonly offsetX: number;
  readonly offsetY: number;
  readonly slideWidth: number;
  readonly slideHeight: number;
  /** The edges of the slide that the layer is pinned to. */
  readonly verticalSnapEdge: SkinLayerSnapEdge;
  readonly horizontalSnapEdge: SkinLayerSnapEdge;
  /** Of the picture in pixels, where it is known. */
  readonly imageWidth: number | undefined;
  readonly imageHeight: number | undefined;

  constructor(private readonly originalJson: SkinLayerData) {
    this.id = originalJson.id;
    this.position = originalJson.position;
    this.type = originalJson.type;
    this.url = originalJson.url;
    this.colorHex = originalJson.colorHex;
    this.offsetX = originalJson.offsetX;
    this.offsetY = originalJson.offsetY;
    this.slideWidth = originalJson.slideWidth;
    this.slideHeight = originalJson.slideHeight;
    this.verticalSnapEdge = originalJson.verticalSnapEdge;
    this.horizontalSnapEdge = originalJson.horizontalSnapEdge;
    this.imageWidth = originalJson.imageWidth || undefined;
    this.imageHeight = originalJson.imageHeight || undefined;
  }

  get zIndex(): number {
    return this.position < 0 ? SlideLayerDepth.SKIN_BACKGROUND : SlideLayerDepth.SKIN_FOREGROUND;
  }

  get aspectRatio(): number | undefined {
    return this.imageWidth && this.imageHeight ? this.imageWidth / this.imageHeight : undefined;
  }

  toServerJSON(): SkinLayerData {
    return this.originalJson;
  }
}
