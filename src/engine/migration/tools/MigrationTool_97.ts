import { MigrationToolBase } from './MigrationToolBase';
import { layoutComponents } from './walk';

type LayoutBefore = { components: { scaleToOldRatio?: boolean | null }[] };

export class MigrationTool_97_AddScaleToOldRatioToLayoutComponents extends MigrationToolBase {
  override migrateLayout(layout: LayoutBefore): LayoutBefore {
    for (const component of layoutComponents(layout)) component.scaleToOldRatio ??= false;
    return layout;
  }

  reverseLayout(layout: LayoutBefore): LayoutBefore {
    for (const component of layoutComponents(layout)) delete component.scaleToOldRatio;
    return layout;
  }
}
