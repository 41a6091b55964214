import type { AFRect } from '@/engine/base/AFRect';
import type { SizeLike } from '@/engine/base/geometryTypes';
import type { SimpleFrameData } from '@/engine/model/document/SimpleFrameData';

/** The mask and the frames that one photo slot of a theme carries. */
export interface ContentImageOrnament {
  /** Empty without a mask. */
  maskId: string;
  /** Only where the slot has a frame image. */
  bitmapFrame?: {
    bitmapFrameId: string;
    /**
     * The frame's borders in pixels of the rendered slide: `x` the left and `y` the top one, `width` the left and the
     * right one together, `height` the top and the bottom one.
     */
    frameDeltaRect: AFRect;
  };
  simpleFrame: SimpleFrameData | null;
  /** The slot on the rendered slide. */
  compRenderSizePx: SizeLike;
  dpi: number;
}
