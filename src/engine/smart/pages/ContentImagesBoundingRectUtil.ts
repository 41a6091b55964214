/*
 * Measures one part of a slide and records where its photo slots lie, which other components stand
 * there and whether photos may be laid out freely in it. getForSlide does the whole reading: it
 * sorts the components, works out ornament and spacing, fills a record for the entire part and
 * then narrows its rectangle to the slots. The other static methods are the steps of that reading
 * and keep no state between calls. Cutting the margins is the last step, because it changes the
 * rectangle that the layout check has read before.
 */
import { GeometryUtil } from '@/engine/base/GeometryUtil';
import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { UnitType } from '@/engine/constants/UnitType';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import { VarnelComponentGeometryUtil } from '@/engine/geometry/VarnelComponentGeometryUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import { WorkspaceSplitUtil } from '@/engine/lookup/WorkspaceSplitUtil';
import { WorkspaceUtil } from '@/engine/lookup/WorkspaceUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { SM } from '@/engine/settings/SM';
import type { ContentImagesBoundingRect, ImagesRotationInfo } from '@/engine/smart/records/ContentImagesBoundingRect';
import { ContentImageOrnamentUtil } from './ContentImageOrnamentUtil';
import type { ContentImagesBoundingRectCreatorOptions } from './ContentImagesBoundingRectCreatorOptions';
import { ThemePageDynamicLayoutMarginAndPaddingCalculator } from './ThemePageDynamicLayoutMarginAndPaddingCalculator';

const FRACTION = { min: 0, max: 1 };
/**
 * Limits for the box around the slots: its position and its size have to stay between 0 and 1, the
 * edges of the slide.
 */
const ON_SLIDE = { x: FRACTION, y: FRACTION, width: FRACTION, height: FRACTION };

/** Reads one part of a theme's slide as a template for photos. Rectangles are in fractions of the slide. */
export class ContentImagesBoundingRectUtil {
  /**
   * fillsPart steers the result. It is true when no other component is found and the option allows
   * it; the rectangle then stays the whole part and the slots' own places are ignored. Otherwise
   * the rectangle shrinks to the slots, and checkIfLayoutCanBeChanged decides whether their number
   * is fixed. A part without slots returns early with the whole part as its rectangle and
   * isFixedImagesCount true, even if fillsPart is true.
   */
  static getForSlide(
    slide: SlideData,
    workspacePart: WorkspacePart,
    workspaceSplit: WorkspaceSplit,
    options: ContentImagesBoundingRectCreatorOptions,
    appModels: EditorSegments,
  ): ContentImagesBoundingRect {
    const components = SlideUtil.getComponentsOfWorkspacePart(slide, workspacePart, { workspaceSplit, appModels });
    const { imageComps, nonImageComps } = ContentImagesBoundingRectUtil.separateImageAndNonImageComponents(
      components,
      options.skippedNonImageComponentTypes,
    );
    // Looked up just while the setting is on. One component that reaches far enough over the fold
    // is enough to make fillsPart false for both halves.
    const sharedComponents = SM.settings.smartConsiderComponentsSharedBetweenSlideParts
      ? ContentImagesBoundingRectUtil.getComponentsSharedBetweenWorkspaceParts(
          slide,
          workspacePart,
          options.elementTypesConsideredAsSharedBetweenWorkspaceParts,
          options.percentageAreaThresholdWhenComponentBecomesSignificant,
          workspaceSplit,
        )
      : [];
    const otherComponents = [...nonImageComps, ...sharedComponents];
    const fillsPart = otherComponents.length === 0 && options.increaseContentImageBoundingRectWhenNoOtherComponents;
    const contentImagesOrnaments = ContentImageOrnamentUtil.getOrnaments(imageComps, appModels);
    const contentImageOrnamentToUse = ContentImageOrnamentUtil.getMostUsedWithAdditionalRules(
      contentImagesOrnaments,
      options.selectContentImageOrnamentWhenIsUsedMoreThan,
    );
    const { marginMM, photosGapMM } = ThemePageDynamicLayoutMarginAndPaddingCalculator.calculate(
      imageComps,
      contentImageOrnamentToUse,
      fillsPart,
      options.defaultDynamicLayoutMarginMM,
      options.defaultDynamicLayoutPhotosGapMM,
      appModels.productFamily.dpi,
    );
    const wholeRect = WorkspaceSplitUtil.getWorkspaceRectArea(workspacePart, workspaceSplit);
    // The rectangle starts as a clone because calculateRectWithMargins may write to it, while
    // wholeRect has to keep the borders that the margins are measured from.
    const record: ContentImagesBoundingRect = {
      rect: wholeRect.clone(),
      wholeRect,
      isFixedImagesCount: true,
      isEndPaper: WorkspaceUtil.isEndPaper(slide.id, workspacePart, appModels),
      contentImages: imageComps,
      otherComponents,
      sharedComponents,
      contentImagesOrnaments,
      contentImageOrnamentToUse,
      dynamicLayoutMarginMM: marginMM,
      dynamicLayoutPhotosGapMM: photosGapMM,
      imagesRotationInfo: ContentImagesBoundingRectUtil.generateImageRotationInfo(imageComps),
      workspacePart,
      workspaceSplit,
      firstContentImageIndex: ContentImagesBoundingRectUtil.getFirstContentImageIndexOnSlide(components, imageComps),
      hasVarnelLabel: ContentImagesBoundingRectUtil.checkIfSlideHasVarnelLabelInWorkspacePart(components),
    };
    if (imageComps.length === 0) return record;

    // Measured once and handed to both methods below; their default parameters would otherwise
    // measure the same slots again.
    const boxes = getBoundingBoxes(imageComps, appModels, slide);
    const imagesRect = ContentImagesBoundingRectUtil.getAllImagesBoundingRect(imageComps, appModels, boxes);
    // Has to run before the margins are cut: record.rect becomes the same object as imagesRect, so
    // a later check would see the smaller box.
    record.isFixedImagesCount =
      !fillsPart &&
      !ContentImagesBoundingRectUtil.checkIfLayoutCanBeChanged(
        workspaceSplit,
        imageComps,
        appModels,
        imagesRect,
        options,
        boxes,
      );
    if (!fillsPart) record.rect = imagesRect;
    // With a calculated margin of 0 the default margin is cut from the rectangle here. It is given
    // in millimetres and the rectangle in fractions, so it is first related to the page's content
    // size; without that size there is nothing to convert with, hence the error.
    if (marginMM === 0) {
      const page = WorkspacePageUtil.getWorkspacePage(slide.id, appModels)?.contentRectMM;
      if (!page) throw new Error('Workspace size in workspace page is not defined');
      const margin = { width: options.defaultDynamicLayoutMarginMM, height: options.defaultDynamicLayoutMarginMM };
      ContentImagesBoundingRectUtil.calculateRectWithMargins(record.rect, wholeRect, SizeUtil.normalize(margin, page));
    }
    return record;
  }

  static separateImageAndNonImageComponents(
    components: readonly CompData[],
    skippedTypes: readonly SlideCompType[],
  ): { imageComps: ContentImageData[]; nonImageComps: CompData[] } {
    // A component of a skipped type lands in neither list, so it does not stop the photos from
    // filling the part.
    return {
      imageComps: components.filter(isPhotoSlot),
      nonImageComps: components.filter(
        (component) => !isPhotoSlot(component) && !skippedTypes.includes(component.type),
      ),
    };
  }

  /** Those that cover more than the threshold on both sides of the fold: the same ones for both halves. */
  static getComponentsSharedBetweenWorkspaceParts(
    slide: SlideData,
    workspacePart: WorkspacePart,
    sharedTypes: readonly SlideCompType[],
    areaThreshold: number,
    workspaceSplit: WorkspaceSplit,
  ): CompData[] {
    // With the halves joined, or both asked for, there is no other side to share with. A VERTICAL
    // split is logged as an error and shown to the user, but the caller gets an empty list instead
    // of an exception and the reading goes on.
    if (workspaceSplit === WorkspaceSplit.JOINED || workspacePart === WorkspacePart.BOTH) return [];
    if (workspaceSplit === WorkspaceSplit.VERTICAL) {
      const message = 'Function is not defined for VERTICAL split';
      YolEditorEventLogger.handleEvent({
        event: message,
        error: new Error(message),
        level: 'error',
        trackAsError: true,
        showToUser: true,
      });
      return [];
    }
    // The fold lies at x = 0.5. A component at x 0.3 with width 0.6 and height 0.2 covers (0.5 -
    // 0.3) * 0.2 = 0.04 on the left and (0.9 - 0.5) * 0.2 = 0.08 on the right, so it is shared at
    // a threshold of 0.03 but not at 0.05.
    return slide.components.filter(
      ({ type, x, width, height }) =>
        sharedTypes.includes(type) && (0.5 - x) * height > areaThreshold && (x + width - 0.5) * height > areaThreshold,
    );
  }

  /** Pass the boxes of the slots where they are known: each one's slide has to be found first. */
  static getAllImagesBoundingRect(
    slots: readonly ContentImageData[],
    appModels: EditorSegments,
    boxes = getBoundingBoxes(slots, appModels),
  ): Rect {
    return RectUtil.capRect(GeometryUtil.getBoundingBoxFromRects(boxes), ON_SLIDE);
  }

  /** A collage may replace photo slots that fill a large area well: then their exact places don't matter much. */
  static checkIfLayoutCanBeChanged(
    workspaceSplit: WorkspaceSplit,
    slots: readonly ContentImageData[],
    appModels: EditorSegments,
    imagesRect: SizeLike,
    options: ContentImagesBoundingRectCreatorOptions,
    boxes = getBoundingBoxes(slots, appModels),
  ): boolean {
    const parts = WorkspaceSplitUtil.getSizeMultiplierFromSplitType(workspaceSplit);
    const boxArea = imagesRect.width * imagesRect.height;
    const boxShare = boxArea * parts.width * parts.height;
    // Two slots of 0.2 by 0.2 with a gap of 0.1 between them span a box of 0.5 by 0.2 and cover
    // 0.08 / 0.1 = 0.8 of it. Widely scattered slots score low and keep their layout. A share
    // equal to its threshold passes.
    const photosShare = getCoveredArea(boxes) / boxArea;
    return (
      photosShare >= options.rectAllowToChangeForImagesOccupyingMoreThanRectArea &&
      boxShare >= options.rectAllowToChangeForRectOccupyingMoreThanSlideArea
    );
  }

  /** Cuts off, in place, what reaches into the margins of the part: to move it would cover what stands beside it. */
  static calculateRectWithMargins(rect: RectLike, part: RectLike, margin: SizeLike): void {
    // The far edges are taken first, because they need x and y as they were. For a part from 0.5
    // to 1 with a margin of 0.05, a rectangle at 0.5 with width 0.3 keeps its right edge at 0.8,
    // moves its left one to 0.55 and ends up 0.25 wide.
    const right = Math.min(rect.x + rect.width, part.x + part.width - margin.width);
    const bottom = Math.min(rect.y + rect.height, part.y + part.height - margin.height);
    rect.x = Math.max(rect.x, part.x + margin.width);
    rect.y = Math.max(rect.y, part.y + margin.height);
    rect.width = right - rect.x;
    rect.height = bottom - rect.y;
  }

  /** Null when every photo slot stands upright. */
  static generateImageRotationInfo(slots: readonly ContentImageData[]): ImagesRotationInfo | null {
    // Rounding lets tiny angles pass as upright: 0.4 becomes 0 and 359.7 becomes 360.
    const tilted = slots.filter(({ rotation }) => ![0, 360].includes(Math.round(rotation)));
    if (tilted.length === 0) return null;
    // Turns beyond 180 degrees are measured the short way round, so 350 gives 10, the same as a
    // tilt of 10 to the other side.
    const rotations = tilted.map(({ rotation }) => (rotation > 180 ? 360 - rotation : rotation));
    // The ratio divides by the number of all slots, tilted ones included: one tilted slot of four
    // gives 0.25.
    return {
      rotations,
      ratioOfCompsWithRotationsToCompsWithout: tilted.length / slots.length,
      maxRotation: Math.max(...rotations.map(Math.abs)),
    };
  }

  static getFirstContentImageIndexOnSlide(
    partComponents: readonly CompData[],
    slots: readonly ContentImageData[],
  ): number | null {
    // The index counts within partComponents, not within the whole slide. The slots have to come
    // from that same list, or the result is -1.
    const first = slots[0];
    return first ? partComponents.findIndex(({ id }) => id === first.id) : null;
  }

  static checkIfSlideHasVarnelLabelInWorkspacePart(partComponents: readonly CompData[]): boolean {
    return partComponents.some(({ type }) => type === SlideCompType.VARNEL_LABEL);
  }
}

function isPhotoSlot(component: CompData): component is ContentImageData {
  return component.type === SlideCompType.CONTENT_IMAGE;
}

function getBoundingBoxes(
  slots: readonly ContentImageData[],
  appModels: EditorSegments,
  holder?: SlideData,
): RectLike[] {
  return slots.map((slot) =>
    VarnelComponentGeometryUtil.getCompBoundingBox(slot, UnitType.PERCENTAGE, appModels, holder),
  );
}

/** Each box counts without what later ones cover of it. */
function getCoveredArea(boxes: readonly RectLike[]): number {
  // Two identical boxes of 0.04 count once: the first adds 0.04 and loses 0.04 to the second,
  // which then adds its own 0.04.
  return boxes.reduce((total, box, index) => {
    const area = box.width * box.height;
    const coveredShares = boxes
      .slice(index + 1)
      .map((later) => GeometryUtil.getRectsIntersectionSolution(later, box) * area);
    return Math.max(
      0,
      coveredShares.reduce((rest, covered) => rest - covered, total + area),
    );
  }, 0);
}
