import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; state?: string | null; promptText?: string | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_56_AddCompState extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...slideComponents(presentation), ...globalComponents(presentation)]) {
      component.state ||= component.type === 'varnelLabel' && component.promptText ? 'prompt' : 'normal';
    }
    return presentation;
  }
}
