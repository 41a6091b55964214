import type { RectLike, SizeLike } from '@/engine/base/geometryTypes';
import { MetricDimensionsActions } from '@/engine/base/MetricDimensionsActions';
import { RectUtil } from '@/engine/base/RectUtil';
import { SizeUtil } from '@/engine/base/SizeUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import type { BoxTypes } from '@/engine/constants/BoxTypes';
import { MetricEdgeNames, type MetricEdgeName } from '@/engine/constants/MetricEdgeNames';
import { SlideCompState } from '@/engine/constants/SlideCompState';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { UnitType } from '@/engine/constants/UnitType';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { ComponentPolicyUtil } from '@/engine/lookup/ComponentPolicyUtil';
import type { CompData } from '@/engine/model/document/CompData';
import { CompWithSlide } from '@/engine/model/document/CompWithSlide';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import { MetricEdge } from '@/engine/model/document/MetricEdge';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { CompGeometryActions } from './CompGeometryActions';
import { ContentImageImageRectActions } from './ContentImageImageRectActions';
import {
  findPlace,
  getPositionAndSize,
  getRectFromEdges,
  getTrimBox,
  isSize,
  measureEdge,
  toProperty,
  type Place,
} from './metricEdges';
import { VarnelComponentGeometryUtil } from './VarnelComponentGeometryUtil';

/** Places components by their metric edges, and measures such edges. */
export class CompDataPositioningUtil {
  /** Pins the slides' own components to their pages, once: only some kinds keep their edges for the next page format. */
  static applyMetricEdgesForSlides(slides: Iterable<SlideData>, appModels: EditorSegments): void {
    for (const slide of slides) {
      for (const component of slide.components) {
        if (!component.edgeDimensions) continue;
        applyPositioning(component, component.getSlide(appModels, slide), appModels);
        if (!CompDataPositioningUtil.shouldLeaveMetricEdges(component, slide, appModels)) {
          MetricDimensionsActions.removeEdgeDimensions(component);
        }
      }
    }
  }

  static applyMetricEdgesToComponentFromTheme(component: CompData, appModels: EditorSegments): void {
    if (component.edgeDimensions) CompDataPositioningUtil.applyMetricPositioningForComponent(component, appModels);
  }

  /** A layout is drawn for one page and can be applied to either half of a split slide. */
  static applyMetricEdgesToComponentFromLayout(
    component: CompData,
    workspacePart: WorkspacePart,
    appModels: EditorSegments,
  ): void {
    if (!component.edgeDimensions) return;
    MetricDimensionsActions.changeEdgeDimensionsWorkspacePart(component, workspacePart);
    CompDataPositioningUtil.applyMetricPositioningForComponent(component, appModels);
  }

  /** Locked components and logos of a fixed size keep their edges; texts never do. */
  static shouldLeaveMetricEdges(component: CompData, slide: SlideData, appModels: EditorSegments): boolean {
    const { type, state, edgeDimensions } = component;
    if (!edgeDimensions) return false;
    const isLocked =
      state === SlideCompState.LOCKED ||
      ComponentPolicyUtil.isComponentLocked(type, new CompWithSlide(component, slide), appModels);
    if (isLocked) return type !== SlideCompType.VARNEL_LABEL;
    return (
      (type === SlideCompType.LOGO || type === SlideCompType.BARCODE) &&
      CompDataPositioningUtil.componentHasMetricWidthAndHeightSettedInMM(component)
    );
  }

  static componentHasMetricWidthAndHeightSettedInMM({ edgeDimensions }: CompData): boolean {
    return MetricEdgeNames.SIZE.every((name) => edgeDimensions?.getEdgeByName(name)?.unit === UnitType.MM);
  }

  static didComponentHaveMetricPositioningAtAnyMoment(component: CompData): boolean {
    return component.metricPositioningWasApplied || !!component.edgeDimensions;
  }

  static applyMetricPositioningForComponent(component: CompData, appModels: EditorSegments): void {
    applyPositioning(component, component.getSlide(appModels), appModels);
  }

  /** Where the edge lies, or how long the size is, in fractions of the trim box. */
  static getPresentationEdgeDimension(component: CompData, edge: MetricEdge, appModels: EditorSegments): number {
    return measureEdge(edge, findPlace(component, component.getSlide(appModels), appModels));
  }

  /** The value that the edge gives to the component's field, for a component of the rectangle's size. */
  static getComponentProperty(
    component: CompData,
    edge: MetricEdge,
    rect: RectLike,
    appModels: EditorSegments,
  ): number {
    return toProperty(edge, rect, CompDataPositioningUtil.getPresentationEdgeDimension(component, edge, appModels));
  }

  /**
   * The edge that would place a component there. The rectangle is in fractions of the scale, which is in millimetres
   * like the page; it is turned into millimetres in place.
   */
  static getMetricDimensionFromRect(
    rect: RectLike,
    pageRect: RectLike,
    scale: SizeLike,
    name: MetricEdgeName,
    unit: UnitType,
    box: BoxTypes,
  ): MetricEdge {
    const own = getPositionAndSize(RectUtil.scale(rect, scale), name);
    const page = getPositionAndSize(pageRect, name);
    const value = measureFromPage(name, own, page);
    return new MetricEdge(name, unit === UnitType.PERCENTAGE ? (value / page.size) * 100 : value, unit, box);
  }
}

type Span = ReturnType<typeof getPositionAndSize>;

function measureFromPage(name: MetricEdgeName, own: Span, page: Span): number {
  switch (name) {
    case MetricEdgeNames.LEFT:
    case MetricEdgeNames.TOP:
      return own.position - page.position;
    case MetricEdgeNames.HORIZONTAL_CENTER:
    case MetricEdgeNames.VERTICAL_CENTER:
      return own.position + own.size / 2 - (page.position + page.size / 2);
    case MetricEdgeNames.RIGHT:
    case MetricEdgeNames.BOTTOM:
      return page.position + page.size - (own.position + own.size);
    default:
      return own.size;
  }
}

function applyPositioning(component: CompData, slide: SlideData | undefined, appModels: EditorSegments): void {
  if (component.edgeDimensions) moveToEdges(component, findPlace(component, slide, appModels), appModels);
  else YolEditorEventLogger.handleEvent({ event: 'cd.edgeDimensions is null', level: 'error', trackAsError: true });
  component.metricPositioningWasApplied = true;
}

function moveToEdges(component: CompData, place: Place, appModels: EditorSegments): void {
  const slotBefore = getPhotoSlotSizePx(component, place);
  const rect = getRectFromEdges(component, place);
  if (component.rotation) moveRotated(component, rect, getTrimBox(place));
  else CompGeometryActions.changeRect(component, rect, appModels.presentation);

  const slotAfter = getPhotoSlotSizePx(component, place);
  if (slotBefore && slotAfter) {
    const slot = component as EditableImageData;
    ContentImageImageRectActions.updateImageRectAfterCompChangedSize(slot, slotBefore, slotAfter, appModels);
  }
}

/** Nothing for other components: only photos have a crop that must follow the slot's shape. */
function getPhotoSlotSizePx(component: CompData, { page }: Place): SizeLike | null {
  if (component.type !== SlideCompType.CONTENT_IMAGE) return null;
  if (!page) throw new Error('WorkspacePageData not found');
  return SizeUtil.scale(RectUtil.size(component.getCoordinatesRectPx(page)), component);
}

/**
 * The edges then pin the upright box round it, and an axis without a pinned edge or centre stays. So does the size: many
 * sizes would have the same box.
 */
function moveRotated(component: CompData, box: RectLike, trimBox: SizeLike): void {
  const { horizontalEdges, verticalEdges } = component.edgeDimensions!;
  const position = VarnelComponentGeometryUtil.getPositionFromBoundingBox(
    RectUtil.$scale(box, trimBox),
    component.rotation,
    SizeUtil.scale(RectUtil.size(component), trimBox),
  );
  CompGeometryActions.changePosition(component, {
    x: horizontalEdges.every(isSize) ? component.x : position.x / trimBox.width,
    y: verticalEdges.every(isSize) ? component.y : position.y / trimBox.height,
  });
}
