import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { scaleToOldRatio?: boolean | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_93_AddScaleToOldRatio extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...globalComponents(presentation), ...slideComponents(presentation)]) {
      component.scaleToOldRatio ??= false;
    }
    return presentation;
  }
}
