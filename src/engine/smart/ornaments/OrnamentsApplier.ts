import type { ContentImageOrnament } from '@/engine/smart/records/ContentImageOrnament';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';
import type { LayoutOrnamentsFitCalculator } from './LayoutOrnamentsFitCalculator';
import { getLayoutParts, getPhotoSlots, type SlideLayoutModification } from './SlideLayoutModification';

/** Gives every photo slot of a collage its ornament. */
export class OrnamentsApplier implements SlideLayoutModification {
  /** In millimetres: thin frames suit slots that nobody chose an ornament for. */
  readonly backupOrnamentGapThreshold = { min: 0, max: 5 };

  constructor(
    private readonly layoutOrnamentsFitCalculator: LayoutOrnamentsFitCalculator,
    private readonly onSuccessfulModificationCallback: (part: LayoutPartData) => void,
  ) {}

  modifySlideLayouts(slideLayoutData: SlideLayoutData): void {
    for (const part of getLayoutParts(slideLayoutData)) {
      const rect = part.layoutAssigment?.contentImagesBoundingRect;
      if (!rect || !this.shouldModifyWorkspacePart(part)) continue;
      const slotCount = getPhotoSlots(part).length;
      const ornaments = rect.contentImagesOrnaments.filter(
        (ornament, index) => index < slotCount && ornament && (ornament.bitmapFrame ?? ornament.simpleFrame),
      );
      const filler = rect.contentImageOrnamentToUse ?? this.findBackup(ornaments);
      while (ornaments.length < slotCount) ornaments.push(filler);
      rect.contentImagesOrnaments = ornaments;
      rect.contentImageOrnamentToUse = null;
      this.onSuccessfulModificationCallback(part);
    }
  }

  shouldModifyWorkspacePart({ layoutAssigment, workspaceName }: LayoutPartData): boolean {
    const rect = layoutAssigment?.contentImagesBoundingRect;
    if (!rect || !workspaceName || layoutAssigment.singlePhotoStretchedToWholeSlide) return false;
    return rect.contentImageOrnamentToUse !== null || rect.contentImagesOrnaments.length > 0;
  }

  private findBackup(ornaments: readonly (ContentImageOrnament | null)[]): ContentImageOrnament | null {
    const thin = this.layoutOrnamentsFitCalculator.getAllUsedFramesWithinSizeThreshold(this.backupOrnamentGapThreshold);
    return thin.find((ornament) => ornaments.includes(ornament)) ?? null;
  }
}
