import { isTextLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; verticalAlign?: string | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_74_InitMissingTextVerticalAlignPropertyInLabels extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...slideComponents(presentation), ...globalComponents(presentation)]) {
      if (isTextLabel(component)) component.verticalAlign ??= 'top';
    }
    return presentation;
  }
}
