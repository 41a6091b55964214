import { isCalendarLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; offset?: number | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_64_CalendarLabelsUndefinedOffsetFix extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...globalComponents(presentation), ...slideComponents(presentation)]) {
      if (isCalendarLabel(component)) component.offset ||= 0;
    }
    return presentation;
  }
}
