import { BindUtil } from '@/engine/base/BindUtil';
import type { RectLike } from '@/engine/base/geometryTypes';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import { ContentImageFrameRenderer } from './ContentImageFrameRenderer';

type MaybeOrnament = ContentImageOrnament | null | undefined;

/** Thicker frames would not suit the smaller photos of a collage. */
const MAXIMUM_FRAME_MM = 10;
const MAXIMUM_BORDER_SHARE = 0.05;

/** The ornaments of a theme's photo slots, and the one that speaks for all of them. */
export class ContentImageOrnamentUtil {
  static getOrnaments(slots: readonly ContentImageData[], appModels: EditorSegments): ContentImageOrnament[] {
    return slots.map((slot) => createOrnament(slot, appModels));
  }

  /** Equal for ornaments that look alike; null without an ornament. */
  static getHash(ornament: MaybeOrnament, emptyValue = 'empty'): string | null {
    if (!ornament) return null;
    const { maskId, bitmapFrame } = ornament;
    const simpleFrame = ornament.simpleFrame && ornament.simpleFrame.sizeInMM > 0 ? ornament.simpleFrame : null;
    if (!maskId && !bitmapFrame?.bitmapFrameId && !simpleFrame) return emptyValue;
    const simple = simpleFrame ? `${simpleFrame.color}-${simpleFrame.sizeInMM}` : 'no-simple-frame';
    return `mask-${maskId || 'no'};bitmapFrame-${bitmapFrame?.bitmapFrameId || 'no'};simpleFrame-${simple}`;
  }

  /**
   * The first of the ornaments that look like most others. With many different ones there is no such favourite: the
   * threshold compares its count with the number of different ornaments, not of slots.
   */
  static getMostUsedWithAdditionalRules(
    ornaments: readonly MaybeOrnament[] | null | undefined,
    threshold: number,
  ): ContentImageOrnament | null {
    const groups = new Map<string, { ornament: ContentImageOrnament; count: number }>();
    for (const ornament of ornaments ?? []) {
      const hash = ContentImageOrnamentUtil.getHash(ornament);
      if (!ornament || hash === null) continue;
      if (ContentImageOrnamentUtil.doesOrnamentFitInWorkspace(ornament, MAXIMUM_FRAME_MM)) continue;
      const group = groups.get(hash);
      if (group) group.count += 1;
      else groups.set(hash, { ornament, count: 1 });
    }
    const highestCount = Math.max(0, ...Array.from(groups.values(), ({ count }) => count));
    const winner = [...groups.values()].find(({ count }) => count === highestCount);
    return winner && winner.count / groups.size >= threshold ? winner.ornament : null;
  }

  /** Despite its name: whether the frame image is too thick, for its photo or for twice the limit. */
  static doesOrnamentFitInWorkspace(
    { bitmapFrame, compRenderSizePx, dpi }: ContentImageOrnament,
    limitMM: number,
  ): boolean {
    if (!bitmapFrame) return false;
    const { left, top, right, bottom } = getBorders(bitmapFrame.frameDeltaRect);
    const { width, height } = compRenderSizePx;
    if (Math.max(left / width, top / height, right / width, bottom / height) > MAXIMUM_BORDER_SHARE) return true;
    return Math.floor(UnitsUtil.px2mm(Math.max(left, top, right, bottom), dpi)) * 2 > limitMM;
  }
}

/** A `frameDeltaRect`, border by border. */
export function getBorders({ x, y, width, height }: RectLike): Record<'left' | 'top' | 'right' | 'bottom', number> {
  return { left: x, top: y, right: width - x, bottom: height - y };
}

function createOrnament(slot: ContentImageData, appModels: EditorSegments): ContentImageOrnament {
  const slide = appModels.presentation.getSlideWithComp(slot.id);
  const renderSize = slide?.getRenderSize(true, appModels);
  const workspacePage = slide && WorkspacePageUtil.getWorkspacePage(slide.id, appModels);
  const { bitmapFrameId } = slot;
  return {
    maskId: slot.maskId,
    ...(bitmapFrameId && {
      bitmapFrame: {
        bitmapFrameId,
        frameDeltaRect: ContentImageFrameRenderer.getFrameDeltaRect(slot, renderSize, workspacePage, 1),
      },
    }),
    simpleFrame: slot.simpleFrame ? BindUtil.cloneAFDataObject(slot.simpleFrame) : null,
    compRenderSizePx: slot.getRenderRectInPixels(slide, appModels),
    dpi: appModels.productFamily.dpi,
  };
}
