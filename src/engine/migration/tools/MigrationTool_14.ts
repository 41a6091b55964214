import { MigrationToolBase } from './MigrationToolBase';
import {
  anchorOf,
  measureEdge,
  spanFromOldRecord,
  type MetricEdge,
  type OldPosition,
  type Span,
} from './oldMetricPositioning';
import { layoutComponents, slideComponents, slides, workspacePages } from './walk';

type StoredPosition = Omit<OldPosition, 'value'> & { value: number | null };
type MetricDimensions = {
  positioningSource?: string | null;
  horizontalPosition?: StoredPosition | null;
  verticalPosition?: StoredPosition | null;
  size?: { width: number | null; height: number | null; widthUnit: string; heightUnit: string } | null;
  snap?: { left?: boolean; right?: boolean; top?: boolean; bottom?: boolean } | null;
};
type Component = {
  x: number;
  y: number;
  width: number;
  height: number;
  metricDimensions?: MetricDimensions | null;
  edgeDimensions?: object | null;
};
type Before = { slides: { components: Component[] }[] };
type LayoutBefore = { components: Component[] };

type Size = { width: number; height: number };
type Workspace = { pages?: { contentRectMM?: Size | null }[]; allowMoreSlidesThanPages?: boolean } | null;
type Project = { workspace?: Workspace; coverWorkspace?: Workspace; blockWorkspace?: Workspace };

/** The names of an axis' edges by what they measure. */
const horizontalNames = { start: 'left', centre: 'hCenter', end: 'right', size: 'width' };
const verticalNames = { start: 'top', centre: 'vCenter', end: 'bottom', size: 'height' };

export class MigrationTool_14_New_Metric_Positioning extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    slides(presentation).forEach((slide, slideIndex) => {
      const page = this.trimBox(slideIndex);
      for (const component of slideComponents({ slides: [slide] })) {
        const record = component.metricDimensions;
        if (!record) continue;
        const refersToHalfPage = record.positioningSource === 'primary' || record.positioningSource === 'secondary';
        // Without a page nothing can be measured, and the component stays where it is.
        if (page && !refersToHalfPage) component.edgeDimensions = edgeDimensions(component, record, page);
        delete component.metricDimensions;
      }
    });
    return presentation;
  }

  override migrateLayout(layout: LayoutBefore): LayoutBefore {
    for (const component of layoutComponents(layout)) delete component.metricDimensions;
    return layout;
  }

  /** In mm. Plain JSON of a stored project has no workspaces of its own, so its slides have no page here. */
  private trimBox(slideIndex: number): Size | null | undefined {
    const { workspace, coverWorkspace: cover, blockWorkspace: block } = (this.projectData as Project | null) ?? {};
    if (cover || block) {
      const bound = cover && block ? (slideIndex === 0 ? cover : block) : cover || block;
      return workspacePages(bound)[0]?.contentRectMM;
    }
    const productType = (this.productFamily as { productType?: string } | null)?.productType;
    const oneForAll =
      workspace?.allowMoreSlidesThanPages === true || productType === 'calendar' || productType === 'photobook';
    return workspacePages(workspace)[oneForAll ? 0 : slideIndex]?.contentRectMM;
  }
}

function edgeDimensions(component: Component, record: MetricDimensions, page: Size): object {
  const { size, snap } = record;
  const horizontalPosition = measured(record.horizontalPosition);
  const verticalPosition = measured(record.verticalPosition);
  const width = measured(size && { value: size.width, unit: size.widthUnit });
  const height = measured(size && { value: size.height, unit: size.heightUnit });
  const x = spanFromOldRecord(ownSpan(component.x, component.width), horizontalPosition, width, page.width);
  const y = spanFromOldRecord(ownSpan(component.y, component.height), verticalPosition, height, page.height);

  const horizontalEdges = edges(horizontalNames, x, horizontalPosition, width?.unit, page.width);
  const verticalEdges = edges(verticalNames, y, verticalPosition, height?.unit, page.height);
  snapToBleed(horizontalEdges, horizontalNames, snap?.left === true, snap?.right === true);
  snapToBleed(verticalEdges, verticalNames, snap?.top === true, snap?.bottom === true);
  return { __type: 'EdgeMetricDimensions', workspacePart: 'both', horizontalEdges, verticalEdges };
}

/** A place or size that is missing counts as 0. */
function ownSpan(start: number, size: number): Span {
  return { start: Number.isFinite(start) ? start : 0, size: Number.isFinite(size) ? size : 0 };
}

/** Results that were no numbers were saved as null. They tell nothing, so the component's own place or size counts. */
function measured<Measure extends { value: number | null }>(
  measure: Measure | null | undefined,
): (Measure & { value: number }) | null {
  return typeof measure?.value === 'number' ? (measure as Measure & { value: number }) : null;
}

/** The edge that places the component and the one that sizes it. */
function edges(
  names: typeof horizontalNames,
  span: Span,
  position: OldPosition | null | undefined,
  sizeUnit: string | undefined,
  length: number,
): [MetricEdge, MetricEdge] {
  const anchor = anchorOf(position?.align);
  return [
    anchor && position
      ? measureEdge(names[anchor], anchor, span, position.unit, length)
      : measureEdge(names.start, 'start', span, '%', length),
    measureEdge(names.size, 'size', span, sizeUnit ?? '%', length),
  ];
}

/** Snapped to both sides, the component spans the bleed box; snapped to one, it keeps its size. */
function snapToBleed(
  [place, size]: [MetricEdge, MetricEdge],
  names: typeof horizontalNames,
  toStart: boolean,
  toEnd: boolean,
): void {
  if (toStart || toEnd) Object.assign(place, { name: toStart ? names.start : names.end, value: 0, box: 'bleedBox' });
  if (toStart && toEnd) Object.assign(size, { name: names.end, value: 0, unit: '%', box: 'bleedBox' });
}
