/*
 * Works out how many pixels the frame of a photo slot takes up on its sides. Simple frames are
 * measured against the page width, frame images against diagonals in getBitmapFrameBorders. In
 * both results x and y are the left and top borders, while width and height are the sums of
 * opposite borders, so a right border is width - x.
 */
import { AFRect } from '@/engine/base/AFRect';
import type { SizeLike } from '@/engine/base/geometryTypes';
import { SizeUtil } from '@/engine/base/SizeUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { SM } from '@/engine/settings/SM';

/** How far the frame of a photo slot reaches. */
export class ContentImageFrameRenderer {
  /** The borders in pixels of the rendered slide, as `ContentImageOrnament` keeps them. A frame image hides a simple frame. */
  static getFrameDeltaRect(
    slot: ContentImageData | null | undefined,
    renderSize: SizeLike | null | undefined,
    workspacePage: WorkspacePageData | null | undefined,
    scale: number,
  ): AFRect {
    if (!slot || !renderSize) return new AFRect();
    if (slot.bitmapFrameId) return getBitmapFrameBorders(slot.bitmapFrameId, renderSize, scale);
    const sizeInMM = slot.simpleFrame?.sizeInMM;
    const pageWidthMM = workspacePage?.contentRectMM?.width;
    if (!sizeInMM || !pageWidthMM) return new AFRect();
    // 2 mm on a 200 mm page rendered 2000 pixels wide give 20, hence (20, 20, 40, 40) at scale 1.
    const border = Math.round((sizeInMM / pageWidthMM) * renderSize.width * scale);
    return new AFRect(border, border, 2 * border, 2 * border);
  }
}

function getBitmapFrameBorders(frameId: string, renderSize: SizeLike, scale: number): AFRect {
  const frame = SM.assets.getFrameById(frameId);
  if (!frame?.originalImageSize) return new AFRect();
  const { originalImageSize, frameToSlideDiagonalRatio, x, y, width, height } = frame;
  const drawnDiagonal = frameToSlideDiagonalRatio * SizeUtil.getDiagonalSize(renderSize) * scale;
  // With a ratio of 0.25, a 1000 × 1000 image on a 2000 × 2000 slide gets the factor 0.5, so a 60
  // pixel border becomes 30.
  const factor = drawnDiagonal / SizeUtil.getDiagonalSize(originalImageSize);
  return new AFRect(
    Math.round(factor * x),
    Math.round(factor * y),
    Math.round(factor * (originalImageSize.width - width)),
    Math.round(factor * (originalImageSize.height - height)),
  );
}
