import type { AFRect } from '@/engine/base/AFRect';
import type { RectLike } from '@/engine/base/geometryTypes';
import { NumberUtil } from '@/engine/base/NumberUtil';
import { MetricEdgeNames, type MetricEdgeName } from '@/engine/constants/MetricEdgeNames';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { UnitType } from '@/engine/constants/UnitType';
import { VarnelSettingsConsts } from '@/engine/constants/VarnelSettingsConsts';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { FindSlideUtil } from '@/engine/lookup/FindSlideUtil';
import { WorkspacePageUtil } from '@/engine/lookup/WorkspacePageUtil';
import type { CompData } from '@/engine/model/document/CompData';
import type { MetricEdge } from '@/engine/model/document/MetricEdge';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import type { WorkspacePageData } from '@/engine/model/project/WorkspacePageData';
import { PageDimensionsResolver } from './PageDimensionsResolver';
import { VarnelComponentGeometryUtil } from './VarnelComponentGeometryUtil';

const { LEFT, HORIZONTAL_CENTER, RIGHT, WIDTH, TOP, VERTICAL_CENTER, BOTTOM, HEIGHT } = MetricEdgeNames;

/** What the edges of a component are measured on. */
export interface Place {
  /** An index, since look-ups by id walk the slides. */
  slideIndex: number;
  page: WorkspacePageData | undefined;
  workspacePart: WorkspacePart;
  appModels: EditorSegments;
}

export function findPlace(
  { edgeDimensions }: CompData,
  slide: SlideData | undefined,
  appModels: EditorSegments,
): Place {
  const slideIndex = slide ? FindSlideUtil.getSlideIndex(slide.id, appModels.presentation) : -1;
  if (slideIndex < 0) throw new Error('Slide not found');
  return {
    slideIndex,
    page: WorkspacePageUtil.getWorkspacePage(slideIndex, appModels),
    workspacePart: edgeDimensions?.workspacePart ?? WorkspacePart.NONE,
    appModels,
  };
}

export function getTrimBox({ page }: Place): RectLike {
  if (!page?.contentRectMM) throw new Error('contentRect is not defined');
  return page.contentRectMM;
}

/**
 * Where the component's edges put it, or the upright box round it when it is rotated, in fractions of the trim box.
 * What they leave open stays as it is. Sorts the edges.
 */
export function getRectFromEdges(component: CompData, place: Place): AFRect {
  const rect = VarnelComponentGeometryUtil.getUprightBox(component, getTrimBox(place));
  const { horizontalEdges, verticalEdges } = component.edgeDimensions!;
  if (!horizontalEdges.getByKey(WIDTH)) {
    rect.width = getSizeBetween([LEFT, HORIZONTAL_CENTER, RIGHT], component, place) ?? rect.width;
  }
  if (component.type === SlideCompType.VARNEL_LABEL) {
    // A text's height follows from its text. Themes place turned texts by that height, too, not by that of their box.
    rect.height = component.height;
  } else if (!verticalEdges.getByKey(HEIGHT)) {
    rect.height = getSizeBetween([TOP, VERTICAL_CENTER, BOTTOM], component, place) ?? rect.height;
  }
  for (const edges of [horizontalEdges, verticalEdges]) {
    // Centres and ends need the size. This order is also the one that the edges are stored in from now on.
    edges.sort((a, b) => Number(isSize(b)) - Number(isSize(a)));
    for (const edge of edges) {
      if (!Object.hasOwn(MetricEdgeNames.COMP_PROPERTY_MAP, edge.name)) continue;
      rect[MetricEdgeNames.COMP_PROPERTY_MAP[edge.name]] = toProperty(edge, rect, measureEdge(edge, place));
    }
  }
  return rect;
}

/** The size that two pinned edges leave. With fewer there is none, and the component keeps its own. */
function getSizeBetween(
  [startName, centreName, endName]: [MetricEdgeName, MetricEdgeName, MetricEdgeName],
  { edgeDimensions }: CompData,
  place: Place,
): number | null {
  const measure = (name: MetricEdgeName): number | null => {
    const edge = edgeDimensions!.getEdgeByName(name);
    return edge ? measureEdge(edge, place) : null;
  };
  const start = measure(startName);
  const end = measure(endName);
  if (start !== null && end !== null) return end - start;
  const centre = measure(centreName);
  if (centre === null) return null;
  if (start !== null) return (centre - start) * 2;
  return end === null ? null : (end - centre) * 2;
}

/** Where the edge lies, or how long the size is, in fractions of the trim box. */
export function measureEdge({ name, value, unit, box }: MetricEdge, place: Place): number {
  const { slideIndex, workspacePart, appModels } = place;
  const boxRect = PageDimensionsResolver.getPageRectOnSlide(slideIndex, UnitType.MM, workspacePart, box, appModels)!;
  const { position, size } = getPositionAndSize(boxRect, name);
  const mm = toMillimetres(name, unit === UnitType.PERCENTAGE ? (value / 100) * size : value, position, size);
  return mm / getPositionAndSize(getTrimBox(place), name).size;
}

/** From the corner of the trim box. */
function toMillimetres(name: MetricEdgeName, value: number, boxPosition: number, boxSize: number): number {
  switch (name) {
    case LEFT:
    case TOP:
      return boxPosition + value;
    case HORIZONTAL_CENTER:
    case VERTICAL_CENTER:
      return boxPosition + boxSize / 2 + value;
    case RIGHT:
    case BOTTOM:
      return boxPosition + boxSize - value;
    case WIDTH:
    case HEIGHT:
      return NumberUtil.cap(value, VarnelSettingsConsts.MINIMAL_COMP_SIZE_MM, Infinity);
    default:
      return 0;
  }
}

/** The value that an edge at the coordinate gives to its field of a component of the rectangle's size. */
export function toProperty({ name }: MetricEdge, rect: RectLike, coordinate: number): number {
  const { size } = getPositionAndSize(rect, name);
  if (name === HORIZONTAL_CENTER || name === VERTICAL_CENTER) return coordinate - size / 2;
  if (name === RIGHT || name === BOTTOM) return coordinate - size;
  return coordinate;
}

/** Along the edge's axis. */
export function getPositionAndSize(rect: RectLike, name: MetricEdgeName): { position: number; size: number } {
  return MetricEdgeNames.isHorizontal(name)
    ? { position: rect.x, size: rect.width }
    : { position: rect.y, size: rect.height };
}

export function isSize({ name }: MetricEdge): boolean {
  return name === WIDTH || name === HEIGHT;
}
