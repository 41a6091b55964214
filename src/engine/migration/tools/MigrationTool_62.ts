import { isCalendarLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; monthOffset?: number | null; offset?: number };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_62_CalendarLabelsChangeMonthOffsetToOffset extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...globalComponents(presentation), ...slideComponents(presentation)]) {
      if (!isCalendarLabel(component)) continue;
      component.offset = component.monthOffset || 0;
      // A month offset of 0 stays beside the new key.
      if (component.monthOffset) delete component.monthOffset;
    }
    return presentation;
  }
}
