/*
 * Turns one side of a box, given as a fraction of the slide, into the other side, so that the box
 * has the shape's proportions in pixels. The slide's own ratio has to enter, because equal
 * fractions of its width and height are different lengths.
 */
import type { SizeLike } from '@/engine/base/geometryTypes';
import { Size } from '@/engine/base/Size';
import { SizeUtil } from '@/engine/base/SizeUtil';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

/** Sizes in fractions of a slide that have a given shape in pixels. */
export class PixelSizeUtil {
  /** Keeps the side along which the shape is longer. */
  static getSizeKeepingPixelRatio(
    width: number,
    height: number,
    shape: SizeLike,
    slide: SlideData,
    appModels: EditorSegments,
  ): Size {
    // A square shape keeps the width.
    return shape.width >= shape.height
      ? new Size(width, PixelSizeUtil.getHeightKeepingPixelRatio(width, shape, slide, appModels))
      : new Size(PixelSizeUtil.getWidthKeepingPixelRatio(height, shape, slide, appModels), height);
  }

  static getHeightKeepingPixelRatio(
    width: number,
    shape: SizeLike,
    slide: SlideData,
    appModels: EditorSegments,
  ): number {
    // On a slide of 1800 by 1200, a width of 0.5 for a 3:4 shape gives 0.5 * 1.5 / 0.75 = 1, which
    // is 900 by 1200 pixels.
    return (width * getSlideRatio(slide, appModels)) / SizeUtil.w2h(shape);
  }

  static getWidthKeepingPixelRatio(
    height: number,
    shape: SizeLike,
    slide: SlideData,
    appModels: EditorSegments,
  ): number {
    return (height * SizeUtil.w2h(shape)) / getSlideRatio(slide, appModels);
  }
}

function getSlideRatio(slide: SlideData, appModels: EditorSegments): number {
  return SizeUtil.w2h(slide.getRenderSize(false, appModels));
}
