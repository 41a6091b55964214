/*
 * Changes the components, backgrounds, crops and font sizes of one slide in place when its page
 * goes from old sizes to new ones. scaleAllComps fixes the order: photo slots are measured first,
 * then components are moved and reshaped, then backgrounds are fitted, and only then do crops
 * follow the difference between two measurements. Labels and calendars come last and are
 * multiplied by a growth factor, so running the same change twice would apply it twice. Components
 * shared by the slides are handled along with slide 0. On a canvas each slot also remembers its
 * chosen crop between scalings.
 */
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { RectUtil } from '@/engine/base/RectUtil';
import { SG } from '@/engine/base/SG';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { UnitsUtil } from '@/engine/base/UnitsUtil';
import { AttributeId } from '@/engine/constants/AttributeId';
import { RepositoryName } from '@/engine/constants/RepositoryName';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { ContentImageBorderUtils } from '@/engine/geometry/ContentImageBorderUtils';
import { ContentImageImageRectActions } from '@/engine/geometry/ContentImageImageRectActions';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import { BaseCalendarCompData } from '@/engine/model/document/BaseCalendarCompData';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { BackgroundActions } from '@/engine/operations/components/BackgroundActions';
import { VarnelLabelActions } from '@/engine/operations/components/VarnelLabelActions';
import type { AutoScaleConfig } from './AutoScaleConfig';
import { AutoScaleToBleedboxActions, type RectsBeforeAutoScaling } from './AutoScaleToBleedboxActions';
import { AutoScaleToBleedboxUtils } from './AutoScaleToBleedboxUtils';
import { AutoScaleUtil } from './AutoScaleUtil';

type MaybeRect = RectLike | null | undefined;
type MaybeRects = RectsBeforeAutoScaling | undefined;
/** In millimetres. */
type MeasuredSlots = ReadonlyMap<ContentImageData, SizeLike>;

/** A slide with its place in the presentation. */
export interface SlideRecord {
  slideIndex: number;
  slide: SlideData;
}

/**
 * Fits the content of one slide to a page of another size. Components are fractions of the page and follow it by
 * themselves; here changes what depends on the page's size on paper, or on its proportions.
 */
export class AutoScaleActions {
  static scaleAllComps(
    presentation: PresentationModel,
    { slide, slideIndex }: SlideRecord,
    config: AutoScaleConfig,
    oldBleedBoxMM: MaybeRect,
    newBleedBoxMM: MaybeRect,
    oldContentRectMM: MaybeRect,
    newContentRectMM: MaybeRect,
    rectsBefore: MaybeRects,
    appModels: EditorSegments,
  ): void {
    if (!oldBleedBoxMM || !newBleedBoxMM || !oldContentRectMM || !newContentRectMM) return;

    // Must come before anything moves: scaleContentImages needs the sizes that the current crops
    // were made for.
    const slotsBefore = measureSlots(slide, oldBleedBoxMM, oldContentRectMM);
    // The bleed box can change its proportions while the page keeps them: 200 × 100 with a new
    // bleed of 5 goes from 2 : 1 to 210 : 110.
    if (
      AutoScaleUtil.hasSlideWidthToHeightRatioChanged(oldBleedBoxMM, newBleedBoxMM) ||
      AutoScaleUtil.hasSlideWidthToHeightRatioChanged(oldContentRectMM, newContentRectMM)
    ) {
      const ratioKeeper = config.executeScalingToOldComponentRatio ? SG.autoScaleToOldComponentRatio : undefined;
      for (const component of [...slide.components, ...(slideIndex === 0 ? presentation.globalComponents : [])]) {
        // A component that the ratio keeper will handle below is skipped here, or it would be
        // reshaped twice.
        if (!AutoScaleUtil.isOnItsSide(component) || ratioKeeper?.isScalingEnabled(component, appModels)) continue;
        const oldPage = component.getCoordinatesRect({ bleedBox: oldBleedBoxMM, contentRect: oldContentRectMM });
        const newPage = component.getCoordinatesRect({ bleedBox: newBleedBoxMM, contentRect: newContentRectMM });
        AutoScaleActions.scaleCompOnItsSide(component, oldPage, newPage, presentation);
      }
      ratioKeeper?.scaleSlideComponents({
        slide,
        oldBleedBoxMM,
        newBleedBoxMM,
        oldContentRectMM,
        newContentRectMM,
        leaveOnFurtherScalingAttempts: config.leaveOnFurtherAttemptsToScaleToOldComponentRatio,
        appModels,
      });
    }
    // Stands outside the condition above, because a bleed can become another share of the page
    // without any change of proportions.
    AutoScaleActions.scaleSlideCompsToBleedboxPosition(
      slide,
      oldBleedBoxMM,
      newBleedBoxMM,
      oldContentRectMM,
      newContentRectMM,
      rectsBefore,
      appModels,
    );
    AutoScaleActions.scaleSlideBackgrounds(slide, oldBleedBoxMM, newBleedBoxMM, appModels);
    // Measured again now that the components have their new rects. Both maps have the slot objects
    // as keys, so the sizes before and after find each other.
    const slots = measureSlots(slide, newBleedBoxMM, newContentRectMM);
    AutoScaleActions.scaleContentImages(slotsBefore, slots, appModels);
    AutoScaleActions.scaleSlideVarnelLabels(slide, oldBleedBoxMM, newBleedBoxMM, appModels);
    AutoScaleActions.scaleSlideCalendars(slide, oldBleedBoxMM, newBleedBoxMM);
    // Global components lie on several slides and must grow only once.
    if (slideIndex !== 0) return;
    AutoScaleActions.scaleGlobalCalendars(presentation, oldBleedBoxMM, newBleedBoxMM);
    AutoScaleActions.scaleGlobalVarnelLabels(presentation, oldBleedBoxMM, newBleedBoxMM, appModels);
  }

  /** Its length runs along the page's height and follows that, its thickness follows the page's width. */
  static scaleCompOnItsSide(
    component: CompData,
    oldPageMM: SizeLike,
    newPageMM: SizeLike,
    presentation: PresentationModel,
  ): void {
    // Going from 200 × 100 to 400 × 100 gives a growth of 2 by 1. A component of 50 × 20 mm turned
    // by 90° then becomes 50 × 40: its length takes the growth of the height, its thickness that
    // of the width.
    const growth = SizeUtil.normalize(newPageMM, oldPageMM);
    const rect = RectUtil.$scale(component, oldPageMM);
    const box = GeometryUtil.getRectBoundingBox(rect, UnitsUtil.angle2rad(component.rotation));
    const size = { width: rect.width * growth.height, height: rect.height * growth.width };
    // The bounding box of the turned component is what grows with the page, in the example from 20
    // × 50 to 40 × 50. The position is then worked out backwards from that box, so the centre
    // keeps its place on the page.
    const { x, y } = VarnelComponentGeometryUtil.getPositionFromBoundingBox(
      RectUtil.scale(box, growth),
      component.rotation,
      size,
    );
    CompGeometryActions.changeRect(component, RectUtil.$normalize({ x, y, ...size }, newPageMM), presentation);
  }

  /** The sizes are those of the bleed box, in any unit. */
  static scaleSlideBackgrounds(
    slide: SlideData,
    oldSize: SizeLike,
    newSize: SizeLike,
    appModels: EditorSegments,
    images: readonly EditableImageData[] = slide.background.getAllBackgroundImages(),
  ): void {
    // With equal proportions a crop fits as before, since it is a share of the photo and the
    // background a share of the page.
    if (!AutoScaleUtil.hasSlideWidthToHeightRatioChanged(oldSize, newSize)) return;
    for (const image of images) {
      // Whatever isn't the primary image is treated as the secondary one, so the images passed in
      // must belong to this slide's background.
      const part = image === slide.background.primary ? WorkspacePart.PRIMARY : WorkspacePart.SECONDARY;
      BackgroundActions.resetBackgroundSize(slide, part, appModels);
      // The size of a theme's photo isn't known, but a crop that spans its photo still does once it followed the page.
      if (image.positioningData?.keepImageFilled && image.fileData?.repository !== RepositoryName.THEME_PHOTO) {
        BackgroundActions.resetBackgroundImageRectToFill(slide, part, appModels);
        continue;
      }
      // The image's size is read after the reset above, so both sizes use the same fractions and
      // differ only by the page.
      const [before, after] = [oldSize, newSize].map((page) => SizeUtil.scale(RectUtil.size(image), page));
      ContentImageImageRectActions.updateImageRectAfterCompChangedSize(image, before!, after!, appModels);
      // Alignment moves the finished crop, so it has to follow the update: aligned right, x +
      // width must end at 1.
      BackgroundActions.alignVertically(image);
      BackgroundActions.alignHorizontally(image);
    }
  }

  /** Crops follow the slots that changed their shape, with the page or by what moved their edges. */
  static scaleContentImages(slotsBefore: MeasuredSlots, slots: MeasuredSlots, appModels: EditorSegments): void {
    for (const [slot, size] of slots) {
      const sizeBefore = slotsBefore.get(slot);
      if (!sizeBefore) continue;
      // The tolerance absorbs rounding noise: 100 × 50 and 150 × 75 both count as 2 : 1, and the
      // crop stays untouched unless there is a border.
      const hasOldShape = NumberUtil.areClose(SizeUtil.w2h(sizeBefore), SizeUtil.w2h(size), 1e-9);
      // What goes round the edges is as wide as before, and so another share of the photo.
      const border = ContentImageBorderUtils.getImageRectBorderMM(slot, appModels);
      if (hasOldShape && !ContentImageBorderUtils.isBorder(border)) continue;
      if (isEdgeChosen(appModels)) scaleChosenCrop(slot, sizeBefore, size, appModels);
      else ContentImageImageRectActions.updateImageRectAfterCompChangedSize(slot, sizeBefore, size, appModels);
    }
  }

  static scaleSlideVarnelLabels(
    slide: SlideData,
    oldSize: SizeLike,
    newSize: SizeLike,
    appModels: EditorSegments,
  ): void {
    AutoScaleActions.scaleVarnelLabels(labelsIn(slide.components), oldSize, newSize, appModels);
  }

  static scaleGlobalVarnelLabels(
    presentation: PresentationModel,
    oldSize: SizeLike,
    newSize: SizeLike,
    appModels: EditorSegments,
  ): void {
    AutoScaleActions.scaleVarnelLabels(labelsIn(presentation.globalComponents), oldSize, newSize, appModels);
  }

  static scaleVarnelLabels(
    labels: Iterable<VarnelLabelData>,
    oldSize: SizeLike,
    newSize: SizeLike,
    { presentation }: EditorSegments,
  ): void {
    for (const label of labels) {
      if (!AutoScaleUtil.isVarnelLabelFontSizeAvailableForScale(label)) continue;
      // Worked out for each label, as it depends on how the label is turned: from 200 × 100 to 400
      // × 100 upright text grows by about 1.84, the ratio of the page's diagonals, and text on its
      // side by 1.
      AutoScaleActions.scaleVarnelLabel(label, AutoScaleUtil.getTextGrowth(label, oldSize, newSize), presentation);
    }
  }

  static scaleVarnelLabel(label: VarnelLabelData, ratio: number, presentation: PresentationModel): void {
    VarnelLabelActions.applyNewFontSize(label, label.fontSize * ratio, presentation);
    VarnelLabelActions.applyCorrectedFontSizeAfterTransformations(label, presentation);
  }

  static scaleSlideCalendars(slide: SlideData, oldSize: SizeLike, newSize: SizeLike): void {
    AutoScaleActions.scaleCalendars(calendarsIn(slide.components), oldSize, newSize);
  }

  static scaleGlobalCalendars(presentation: PresentationModel, oldSize: SizeLike, newSize: SizeLike): void {
    AutoScaleActions.scaleCalendars(calendarsIn(presentation.globalComponents), oldSize, newSize);
  }

  static scaleCalendars(calendars: Iterable<BaseCalendarCompData>, oldSize: SizeLike, newSize: SizeLike): void {
    for (const calendar of calendars) {
      const { dayNumbersFormat, weekDayNamesFormat, nameDaysFormat } = calendar;
      const growth = AutoScaleUtil.getTextGrowth(calendar, oldSize, newSize);
      for (const format of [dayNumbersFormat, weekDayNamesFormat, nameDaysFormat]) format.size *= growth;
    }
  }

  /**
   * Keeps what reaches to the end of the bleed reaching there. On a canvas that shrinks from 600
   * to 300 mm with a bleed of 40, a slot from -40 to 300 must go from -40 to 150, although plain
   * fractions would make it start at -20.
   */
  static scaleSlideCompsToBleedboxPosition(
    slide: SlideData,
    oldBleedBoxMM: RectLike,
    newBleedBoxMM: RectLike,
    oldContentRectMM: RectLike,
    newContentRectMM: RectLike,
    rectsBefore: MaybeRects,
    appModels: EditorSegments,
  ): void {
    // A square page stays square, and its bleed is still another share of it.
    const isBleedSameShare = RectUtil.isEqual(
      RectUtil.$normalize(oldBleedBoxMM, oldContentRectMM),
      RectUtil.$normalize(newBleedBoxMM, newContentRectMM),
    );
    // On squares of 200 and 400 mm with a bleed of 5 both bleed boxes are 1 : 1, but they are 1.05
    // and 1.025 times the page, so the components still have to move.
    if (isBleedSameShare && !AutoScaleUtil.hasSlideWidthToHeightRatioChanged(oldBleedBoxMM, newBleedBoxMM)) return;
    const [previous, current] = AutoScaleToBleedboxUtils.calculatePreviousAndCurrentWorkspaceDimensions(
      oldBleedBoxMM,
      newBleedBoxMM,
      oldContentRectMM,
      newContentRectMM,
    );
    if (!previous || !current || !rectsBefore) return;
    AutoScaleToBleedboxActions.scaleSlideComps(
      slide,
      previous,
      current,
      rectsBefore,
      appModels.presentation,
      isEdgeChosen(appModels),
    );
  }
}

/** By the customer, on a canvas. */
function isEdgeChosen({ productFamily }: EditorSegments): boolean {
  // The attribute only has to be present; its value isn't looked at.
  return productFamily.getAttribute(AttributeId.BORDER) !== undefined;
}

/** Always from what was chosen, so that a canvas that is turned there and back shows the same of its photo again. */
function scaleChosenCrop(
  slot: ContentImageData,
  sizeBefore: SizeLike,
  size: SizeLike,
  appModels: EditorSegments,
): void {
  const describe = () =>
    JSON.stringify([slot.fileData, slot.imageRotated, slot.imageFlippedHorizontally, slot.imageRect]);
  // Compares the slot with the state noted after the last scaling. Another photo, a turn, a flip
  // or a moved crop makes them differ, and the present crop is then taken as the new choice. A
  // slot that was never scaled has no state and differs as well.
  const isUntouched = slot.chosenCrop?.state === describe();
  const { window, slotSize } = isUntouched
    ? slot.chosenCrop!
    : { window: RectUtil.clone(slot.imageRect), slotSize: sizeBefore };
  // Goes back to the chosen crop first. From 600 to 300 and back to 600 mm the last step starts
  // from the window and slot size of the first 600, not from the result at 300.
  RectUtil.copyFrom(slot.imageRect, window);
  ContentImageImageRectActions.updateImageRectAfterCompChangedSize(slot, slotSize, size, appModels);
  // The state is taken after the update, so that the next scaling recognises its own result;
  // window and slotSize stay those of the choice.
  slot.chosenCrop = { window, slotSize, state: describe() };
}

function measureSlots(slide: SlideData, bleedBox: RectLike, contentRect: RectLike): MeasuredSlots {
  const slots = slide.getAllComponentOfType<ContentImageData>(SlideCompType.CONTENT_IMAGE);
  const measure = (slot: ContentImageData) =>
    ComponentDataUtil.getComponentRectMM(slot, slot.getCoordinatesRect({ bleedBox, contentRect }));
  return new Map(slots.map((slot) => [slot, measure(slot)]));
}

function labelsIn(components: Iterable<CompData>): VarnelLabelData[] {
  return [...components].filter((component) => AutoScaleUtil.isVarnelLabelFromAutoScalePerspective(component));
}

/**
 * Asks for the base class, so every kind of calendar built on it is included.
 */
function calendarsIn(components: Iterable<CompData>): BaseCalendarCompData[] {
  return [...components].filter((component) => component instanceof BaseCalendarCompData);
}
