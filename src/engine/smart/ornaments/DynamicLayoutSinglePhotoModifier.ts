import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { randomSource } from '@/engine/base/randomSource';
import { RectUtil } from '@/engine/base/RectUtil';
import { Size } from '@/engine/base/Size';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { SlideLayoutMode } from '@/engine/constants/SlideLayoutMode';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { ClusterBuildPhoto } from '@/engine/smart/records/ClusterBuildPhoto';
import type { LayoutPartData, SlideLayoutData } from '@/engine/smart/records/SlideLayoutData';
import { PhotoDPIUtil } from '@/engine/smart/scoring/PhotoDPIUtil';
import { getLayoutParts, getPhotoSlots, type SlideLayoutModification } from './SlideLayoutModification';
import { SmartPhoto } from './SmartPhoto';

type Photo = ClusterBuildPhoto | SmartPhoto;

const WHOLE_PART: RectLike = { x: 0, y: 0, width: 1, height: 1 };

/** Lets some photos that have a part to themselves fill it up to the edge of the paper. */
export class DynamicLayoutSinglePhotoModifier implements SlideLayoutModification {
  readonly dpiMultiplier = 1.02;

  constructor(private readonly photoDpiWarning = 300) {}

  modifySlideLayouts(slideLayoutData: SlideLayoutData, appModels: EditorSegments): void {
    const { slide } = slideLayoutData.themePage;
    getLayoutParts(slideLayoutData).forEach((part, position) => {
      if (!part.layoutAssigment) return;
      part.layoutAssigment.singlePhotoStretchedToWholeSlide = false;
      const slot = getOnlySlot(part);
      const photo = slot && getPhoto(part, slot.id);
      const themeSlot = part.layoutAssigment.contentImagesBoundingRect?.contentImages[0];
      if (!slot || !photo || !themeSlot) return;
      if (!this.disableActionBasedOnPhotosQuality(photo, slot, themeSlot, slide, appModels)) return;
      RectUtil.copyFrom(slot, getStretchedRect(slide, position));
      slot.rotation = 0;
      part.layoutAssigment.singlePhotoStretchedToWholeSlide = true;
    });
  }

  /** Despite its name: whether the photo may be stretched. The nearer its proportions are to the page's, the likelier. */
  private disableActionBasedOnPhotosQuality(
    photo: Photo,
    slot: ContentImageData,
    themeSlot: ContentImageData,
    slide: SlideData,
    appModels: EditorSegments,
  ): boolean {
    const photoSize = photo instanceof SmartPhoto ? photo.getCollectionItem().size : photo.size;
    const workspacePage = WorkspacePageUtil.getWorkspacePage(slide.id, appModels);
    if (!photoSize || !workspacePage) return false;
    const page = slide.getRenderSize(false, appModels);
    if (slide.layoutMode === SlideLayoutMode.SINGLE_PAGE) page.width /= 2;
    const scale = Math.max(page.width / photoSize.width, page.height / photoSize.height);

    const shownSize: SizeLike = SizeUtil.scale(Size.from(photoSize), slot.imageRect);
    const themeSlotMM = ComponentDataUtil.getComponentRectMM(themeSlot, themeSlot.getCoordinatesRectMM(workspacePage));
    const dpi = PhotoDPIUtil.getDpi(themeSlotMM, shownSize) ?? 0;

    const ratioDifference = Math.abs(SizeUtil.w2h(photoSize) - SizeUtil.w2h(page));
    const chance = 1 / (ratioDifference + 1) ** getProbabilityPower(photo);
    return (
      dpi / scale > this.dpiMultiplier * this.photoDpiWarning &&
      Math.floor(randomSource.random() * 100 * scale) < 100 * scale * chance &&
      isGood(photo)
    );
  }
}

/** Nothing where the part shows anything else, of the collage or of the theme. */
function getOnlySlot(part: LayoutPartData): ContentImageData | undefined {
  const hasOthers = part.layoutAssigment?.contentImagesBoundingRect?.otherComponents.length;
  return part.layoutComponents?.length === 1 && !hasOthers ? getPhotoSlots(part)[0] : undefined;
}

function getPhoto({ layoutAssigment, layoutPhotosData }: LayoutPartData, slotId: string): Photo | undefined {
  if (layoutAssigment?.componentsMap.size !== 1) return undefined;
  const photoId = layoutAssigment.componentsMap.get(slotId);
  return layoutPhotosData?.find(
    (photo) => (photo instanceof SmartPhoto ? photo.getCollectionItem().id : photo.id) === photoId,
  );
}

function getProbabilityPower(photo: Photo): number {
  return photo instanceof SmartPhoto ? 2 * (100 / photo.score) : 4;
}

function isGood(photo: Photo): boolean {
  return !(photo instanceof SmartPhoto) || (photo.score > 50 && !photo.irrelevant && !photo.flawed);
}

/** In fractions of the part. It reaches over the paper's edge, but not over the fold. */
function getStretchedRect({ workspaceBleedBoxMM: bleedBox }: SlideData, position: number): RectLike {
  if (!bleedBox) return WHOLE_PART;
  const x = bleedBox.x / (bleedBox.width / 2 + bleedBox.x);
  const y = bleedBox.y / (bleedBox.height + 2 * bleedBox.y);
  const [width, height] = [1 - 2 * x, 1 - 2 * y];
  const rects = [
    { x, y, width: width + x, height },
    { x: 0, y, width: width + x, height },
    { x, y, width, height },
  ];
  return rects[position] ?? WHOLE_PART;
}
