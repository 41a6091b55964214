import { MigrationToolBase } from './MigrationToolBase';
import { layoutComponents, slideComponents } from './walk';

type Component = { metricDimensions?: { positioningSource?: string | null; snap?: object | null } | null };
type Presentation = { slides: { components: Component[] }[] };
type Layout = { components: Component[] };

export class MigrationTool_10_PositioningSource_And_Snap extends MigrationToolBase {
  override migrateRawPresentation(presentation: Presentation): Presentation {
    slideComponents(presentation).forEach(completePositioning);
    return presentation;
  }

  override migrateLayout(layout: Layout): Layout {
    layoutComponents(layout).forEach(completePositioning);
    return layout;
  }
}

function completePositioning({ metricDimensions }: Component): void {
  if (!metricDimensions) return;
  if (metricDimensions.positioningSource === 'joined') metricDimensions.positioningSource = 'both';
  metricDimensions.snap ??= { __type: 'MetricSnap', left: false, right: false, top: false, bottom: false };
}
