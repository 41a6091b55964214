import { SlideCompType } from '@/engine/constants/SlideCompType';
import { SlidePositionTypeUtil } from '@/engine/lookup/SlidePositionTypeUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { ContentImageUtil } from '@/engine/operations/components/ContentImageUtil';
import { AdditionalFieldId } from '@/engine/operations/pages/AdditionalFieldId';
import type { MeasuredPhoto } from './SmartInputPhoto';

/** The cover keeps its design: the first photos of the selection go into its slots. */
export class SmartCoverPhotosUtil {
  /** The photo slots of the first slide, whether it is a cover or not. */
  static getCoverContentImagesCount(presentation: PresentationModel): number {
    return presentation.getSlideByIdx(0)?.getAllComponentOfType(SlideCompType.CONTENT_IMAGE).length ?? 0;
  }

  /** Returns the photos that are left for the other slides. */
  static setCoverPhotos<T extends MeasuredPhoto>(photos: readonly T[], segments: EditorSegments): readonly T[] {
    const cover = segments.presentation.getSlideByIdx(0);
    if (!cover || !SlidePositionTypeUtil.isCover(0, segments)) return photos;
    const field = segments.product?.getAdditionalFieldById(AdditionalFieldId.ROTATE_IMAGE_TO_PHOTO_SLOT_RATIO);
    const turnsPhotos = field?.toLowerCase() === 'true';
    const slots = cover.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE).slice(0, photos.length);
    slots.forEach((slot, index) =>
      ContentImageUtil.prepareContentImageData(slot, photos[index]!, turnsPhotos, segments),
    );
    return photos.slice(slots.length);
  }
}
