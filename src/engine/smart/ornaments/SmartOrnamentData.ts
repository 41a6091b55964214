import type { AssetsModel } from '@/engine/assets/AssetsModel';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { SlideReference } from '@/engine/lookup/FindSlideUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { SM } from '@/engine/settings/SM';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import { SmartOrnamentDataType } from '@/engine/smart/records/SmartOrnamentDataType';

/** The resolution of frame images, and of slides that don't name theirs. */
export const DEFAULT_DPI = 300;

export const WORST_SCORE = Number.MIN_SAFE_INTEGER;

/** An ornament with what decides how well it suits a photo slot. */
export class SmartOrnamentData {
  readonly dimensionRatioScoreMultiplier = 1000;
  type: SmartOrnamentDataType = SmartOrnamentDataType.SIMPLE;
  /** The photo slot that it was designed for, in pixels. */
  readonly size: SizeLike;
  readonly dimensionRatio: number;
  /** How far the frame reaches beyond the photo; null without a frame. */
  readonly framePhotoGapMM: number | null;
  readonly emptyOrnament: boolean;
  frameToSlideDiagonalRatio: number | null = null;

  constructor(
    readonly ornament: ContentImageOrnament | null,
    readonly assets: AssetsModel = SM.assets,
  ) {
    const simpleFrameMM = ornament?.simpleFrame?.sizeInMM;
    const border = simpleFrameMM ? UnitsUtil.mm2px(simpleFrameMM, ornament.dpi || DEFAULT_DPI) : 0;
    this.size = {
      width: (ornament?.compRenderSizePx?.width ?? 0) + border,
      height: (ornament?.compRenderSizePx?.height ?? 0) + border,
    };
    this.dimensionRatio = this.size.height > 0 ? this.size.width / this.size.height : 1;
    this.framePhotoGapMM = ornament?.bitmapFrame ? this.getGapBetweenPhotoAndOrnamentMM() : simpleFrameMM || null;
    this.emptyOrnament = !ornament?.bitmapFrame?.bitmapFrameId && !simpleFrameMM;
  }

  getGapBetweenPhotoAndOrnamentMM(): number {
    const frame = this.assets.getFrameById(this.ornament?.bitmapFrame?.bitmapFrameId ?? '');
    if (!frame?.originalImageSize) throw new Error('Frame not found');
    this.frameToSlideDiagonalRatio = frame.frameToSlideDiagonalRatio;
    const { originalImageSize, x, y, width, height } = frame;
    const gap = Math.max(originalImageSize.width - width + 2 * x, originalImageSize.height - height + 2 * y);
    return UnitsUtil.px2mm(gap, DEFAULT_DPI) / 2;
  }

  /**
   * The higher, the better. Favours large slots, slots of the designed size, and slots of other proportions than the
   * designed one.
   */
  getFrameScoreForContentImage(slot: RectLike, slide: SlideReference, appModels: EditorSegments): number {
    return this.emptyOrnament
      ? WORST_SCORE
      : this.getScore(slot, WorkspacePageUtil.getWorkspaceSizePx(slide, appModels));
  }

  /** The same for a page whose size is known. */
  getScore(slot: SizeLike, pageSize: SizeLike): number {
    if (this.emptyOrnament) return WORST_SCORE;
    const width = slot.width * pageSize.width;
    const height = slot.height * pageSize.height;
    const ratioDifference = Math.abs(this.dimensionRatio - slot.width / slot.height);
    return (
      width -
      Math.abs(width - this.size.width) +
      (height - Math.abs(height - this.size.height)) +
      this.dimensionRatioScoreMultiplier / (1 / ratioDifference + 1)
    );
  }
}
