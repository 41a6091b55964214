/*
 * Works out the print resolution of a photo in its slot and sorts resolutions into three levels.
 * The resolution comes from the visible part of the photo in pixels and the slot's size in
 * millimetres. The level comes from the limits of the slide's workspace. The two halves are
 * separate: a caller passes the resolution from the first on to the second, and null may travel
 * through both.
 */
import type { SizeLike } from '@/engine/base/geometryTypes';
import { Size } from '@/engine/base/Size';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import type { SlideReference } from '@/engine/lookup/FindSlideUtil';
import { WorkspaceUtil } from '@/engine/lookup/WorkspaceUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';

/** How well a photo prints. */
export const PhotoDPILevel = {
  HIGH: 'high',
  LOW: 'low',
  VERY_LOW: 'veryLow',
} as const;

export type PhotoDPILevel = (typeof PhotoDPILevel)[keyof typeof PhotoDPILevel];

/**
 * Resolutions below errorLevel are very low, and those from there up to warningLevel are low.
 */
interface DPIThresholds {
  warningLevel?: number | null;
  errorLevel?: number | null;
}

/** How many of a photo's pixels fall on each inch of paper. */
export class PhotoDPIUtil {
  static getDPIBySlide(
    resolution: number | null | undefined,
    slide: SlideReference,
    appModels: EditorSegments,
  ): PhotoDPILevel {
    const workspace = WorkspaceUtil.getWorkspace(slide, appModels);
    if (!workspace) throw new Error('Workspace not found');
    return PhotoDPIUtil.getDPILevel(resolution, {
      warningLevel: workspace.photoDpiWarning,
      errorLevel: workspace.photoDpiError,
    });
  }

  /** A photo of unknown resolution counts as good, and so does every photo where the product sets no limits. */
  static getDPILevel(
    resolution: number | null | undefined,
    { warningLevel, errorLevel }: DPIThresholds,
  ): PhotoDPILevel {
    // A resolution of 0 is treated as unknown too. Without an error limit the warning limit is
    // ignored as well.
    if (!resolution || errorLevel === null || errorLevel === undefined) return PhotoDPILevel.HIGH;
    if (resolution < errorLevel) return PhotoDPILevel.VERY_LOW;
    // With limits of 100 and 200, 90 is very low, 150 is low and 200 is already high. A missing
    // warning limit becomes 0, so nothing is low then.
    return resolution < (warningLevel ?? 0) ? PhotoDPILevel.LOW : PhotoDPILevel.HIGH;
  }

  /** Null for a photo of unknown size and for a slot without one. */
  static getDpiOfImage(
    slot: ContentImageData,
    photoSize: SizeLike | null | undefined,
    appModels: EditorSegments,
  ): number | null {
    if (!photoSize || !slot.width || !slot.height) return null;
    // An image rectangle without extent would lead to a division by zero when the whole photo's
    // size is worked out, so a fixed level is returned instead.
    if (!slot.imageRect?.width || !slot.imageRect.height) return VarnelSettingsConsts.MINIMAL_DPI_LEVEL;
    return PhotoDPIUtil.getDpi(
      PhotoDPIUtil.getCIImageRealSizeMM(slot, appModels),
      PhotoDPIUtil.getImageCroppedInCISizePX(slot, photoSize, appModels),
    );
  }

  /** The lower of the resolutions across and down. */
  static getDpi(sizeMM: SizeLike | null | undefined, sizePX: SizeLike | null | undefined): number | null {
    if (!sizeMM || !sizePX) return null;
    // The weaker direction decides: 3000 by 2000 pixels on 254 by 254 mm, which is 10 inches each
    // way, give 300 and 200, so the result is 200.
    return Math.min(sizePX.width / UnitsUtil.mm2inch(sizeMM.width), sizePX.height / UnitsUtil.mm2inch(sizeMM.height));
  }

  static getImageCroppedInCISizePX(slot: ContentImageData, photoSize: SizeLike, appModels: EditorSegments): Size {
    const size = Size.from(photoSize);
    // The image rectangle is measured along the slot's sides, so a photo on its side has to swap
    // width and height before the crop is applied.
    if (PhotoDPIUtil.isImageRotatedInCI(slot, photoSize, appModels)) SizeUtil.invert(size);
    return SizeUtil.scale(size, slot.imageRect);
  }

  static getCIImageRealSizeMM(slot: ContentImageData | null | undefined, appModels: EditorSegments): Size | null {
    return slot ? Size.from(ComponentDataUtil.getCompDataMMRect(slot, appModels)) : null;
  }

  /** Whether the photo lies on its side. */
  static isImageRotatedInCI(slot: ContentImageData, photoSize: SizeLike, appModels: EditorSegments): boolean {
    const { width, height } = ComponentDataUtil.getCompDataMMRect(slot, appModels);
    // The slot shows only a part of the photo, so its own shape says little. A slot of 100 by 100
    // mm that shows half of the width belongs to a whole photo of 200 by 100 mm. If the file is
    // 2000 by 3000 pixels, the photo must lie on its side.
    const wholePhoto = { width: width / slot.imageRect.width, height: height / slot.imageRect.height };
    return SizeUtil.getOrientation(photoSize) !== SizeUtil.getOrientation(wholePhoto);
  }
}
