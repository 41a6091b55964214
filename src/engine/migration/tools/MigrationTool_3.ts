import { MigrationToolBase } from './MigrationToolBase';
import { layoutComponents, slideComponents } from './walk';

type Component = { type: string };
type Presentation = { slides: { components: Component[] }[] };
type Layout = { components: Component[] };

export class MigrationTool_3_VarnelLabelType extends MigrationToolBase {
  override migrateRawPresentation(presentation: Presentation): Presentation {
    slideComponents(presentation).forEach(renameType);
    return presentation;
  }

  override migrateLayout(layout: Layout): Layout {
    layoutComponents(layout).forEach(renameType);
    return layout;
  }
}

function renameType(component: Component): void {
  if (component.type === 'varnelLabelSimple') component.type = 'varnelLabel';
}
