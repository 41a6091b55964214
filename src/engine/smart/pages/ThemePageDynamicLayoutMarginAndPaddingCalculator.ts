import { UnitsUtil } from '@/engine/base/UnitsUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import { getBorders } from './ContentImageOrnamentUtil';

export interface DynamicLayoutSpacing {
  marginMM: number;
  photosGapMM: number;
}

/** The room round and between the photos of a collage. Frames need more of it. */
export class ThemePageDynamicLayoutMarginAndPaddingCalculator {
  /** The margin counts only where the collage reaches the edges of its page (`fillsPart`). */
  static calculate(
    slots: readonly ContentImageData[],
    ornament: ContentImageOrnament | null,
    fillsPart: boolean,
    marginMM: number,
    photosGapMM: number,
    dpi = 300,
  ): DynamicLayoutSpacing {
    if (slots.length === 0) return { marginMM, photosGapMM };
    const frameMM = getFrameThickness(ornament, dpi);
    return { marginMM: fillsPart ? marginMM : 0, photosGapMM: 2 * frameMM + photosGapMM };
  }
}

function getFrameThickness(ornament: ContentImageOrnament | null, dpi: number): number {
  if (ornament?.simpleFrame?.sizeInMM) return Math.max(0, ornament.simpleFrame.sizeInMM);
  if (!ornament?.bitmapFrame?.bitmapFrameId) return 0;
  const thickestPX = Math.max(0, ...Object.values(getBorders(ornament.bitmapFrame.frameDeltaRect)));
  return Math.floor(UnitsUtil.px2mm(thickestPX, dpi));
}
