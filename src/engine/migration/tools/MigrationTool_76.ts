import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { blendMode?: string | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_76_BlendModeMultiply extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...slideComponents(presentation), ...globalComponents(presentation)]) {
      component.blendMode ||= 'normal';
    }
    return presentation;
  }
}
