import { VarnelLabelUtil } from '@/engine/assets/VarnelLabelUtil';
import { BindUtil } from '@/engine/base/BindUtil';
import type { RectLike } from '@/engine/base/geometryTypes';
import { MetricDimensionsActions } from '@/engine/base/MetricDimensionsActions';
import { Rect } from '@/engine/base/Rect';
import { RectUtil } from '@/engine/base/RectUtil';
import { AssetCategory } from '@/engine/constants/AssetCategory';
import { BoxTypes } from '@/engine/constants/BoxTypes';
import type { SlideCompType } from '@/engine/constants/SlideCompType';
import { UnitType } from '@/engine/constants/UnitType';
import type { WorkspacePart } from '@/engine/constants/WorkspacePart';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { CompDataPositioningUtil } from '@/engine/geometry/CompDataPositioningUtil';
import { CompGeometryActions } from '@/engine/geometry/CompGeometryActions';
import { ComponentDataUtil } from '@/engine/geometry/ComponentDataUtil';
import { PageDimensionsResolver } from '@/engine/geometry/PageDimensionsResolver';
import { SlideUtil } from '@/engine/geometry/SlideUtil';
import type { CompData } from '@/engine/model/document/CompData';
import { EdgeMetricDimensions } from '@/engine/model/document/EdgeMetricDimensions';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { AddRemoveComponentAction } from '@/engine/operations/components/AddRemoveComponentAction';
import { AddRemoveComponentRawAction } from '@/engine/operations/components/AddRemoveComponentRawAction';
import { SM } from '@/engine/settings/SM';
import { ComponentActions } from './ComponentActions';
import type { LayoutComponent, LayoutTextStyle } from './LayoutComponent';
import { SlideLayoutComponentsMigrationActions } from './SlideLayoutComponentsMigrationActions';

/** The slide, or the page of it, that a layout is for. Locked components are no part of it. */
export class LayoutArea {
  private readonly pageRect: RectLike;
  /** Until they get their place, many new ones side by side can reach into the other page. */
  private readonly added = new Set<CompData>();

  constructor(
    private readonly appModels: EditorSegments,
    private readonly slide: SlideData,
    private readonly workspacePart: WorkspacePart,
    private readonly split: WorkspaceSplit,
  ) {
    this.pageRect =
      split === WorkspaceSplit.JOINED
        ? new Rect(0, 0, 1, 1)
        : PageDimensionsResolver.getPageRectOnSlide(
            slide.id,
            UnitType.PERCENTAGE,
            workspacePart,
            BoxTypes.TRIM_BOX,
            appModels,
          )!;
  }

  /** From the lowest to the topmost. */
  getComponents(type?: SlideCompType): CompData[] {
    const { appModels, slide, workspacePart, split } = this;
    const inArea = new Set(SlideUtil.getComponentsOfLayoutArea(appModels, slide, workspacePart, split));
    return slide.components.filter(
      (component) =>
        (inArea.has(component) || this.added.has(component)) &&
        isUnlocked(component) &&
        (!type || component.type === type),
    );
  }

  /** Takes off the empty ones first, then the lowest ones. Answers them, also those that no layout can take off. */
  remove(components: CompData[], count: number): CompData[] {
    if (count <= 0) return [];
    const displayed = this.slide.getComponentsOnSlide(this.appModels);
    const removed = components
      .map((component) => ({ component, isFilled: !component.isEmpty(), depth: displayed.indexOf(component) }))
      .sort((a, b) => Number(a.isFilled) - Number(b.isFilled) || a.depth - b.depth)
      .slice(0, count)
      .map(({ component }) => component);
    removed.forEach(({ id }) => AddRemoveComponentRawAction.remove(id, false, this.appModels));
    return removed;
  }

  /** They go just above the slide's lowest one of their type, or on top of all. Kinds that can't be built are left out. */
  add(type: SlideCompType, count: number): void {
    if (count <= 0 || !SM.settings.getCompDataTypeClass(type)) return;
    const displayed = this.slide.getComponentsOnSlide(this.appModels);
    const first = this.slide.components.find((component) => component.type === type && isUnlocked(component));
    const options = {
      workspacePart: this.workspacePart,
      componentOrigin: AssetCategory.LAYOUT,
      insertAtIdx: first ? displayed.indexOf(first) + 1 : 0,
    };
    for (let i = 0; i < count; i += 1) {
      this.added.add(AddRemoveComponentAction.addByName(this.appModels, type, this.slide.id, options));
    }
  }

  /** Gives the component its place in the layout, and a text its look. */
  fit(component: CompData, place: LayoutComponent, scale: number): void {
    const { appModels, pageRect } = this;
    const rect = RectUtil.$scale(place, pageRect);
    ComponentActions.resizeComponent(component.id, RectUtil.size(rect), appModels);
    CompGeometryActions.changePosition(component, { x: rect.x + pageRect.x, y: rect.y + pageRect.y });
    CompGeometryActions.changeRotation(component, place.rotation);

    const edges = BindUtil.initDeserializedObject(place.edgeDimensions);
    MetricDimensionsActions.addEdgeDimensions(component, edges instanceof EdgeMetricDimensions ? edges : null);
    CompDataPositioningUtil.applyMetricEdgesToComponentFromLayout(component, this.workspacePart, appModels);
    MetricDimensionsActions.removeEdgeDimensions(component);

    if (VarnelLabelUtil.isVarnelLabelComponent(component)) {
      SlideLayoutComponentsMigrationActions.migrateVarnelLabel(component, place as LayoutTextStyle, scale, appModels);
    }
  }
}

function isUnlocked(component: CompData): boolean {
  return !ComponentDataUtil.isComponentStateLocked(component);
}
