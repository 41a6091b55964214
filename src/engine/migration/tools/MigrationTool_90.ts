import { isCalendar } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; celebrationColor?: number; holidayColor?: number | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_90_CalendarHolidayColor extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...globalComponents(presentation), ...slideComponents(presentation)]) {
      if (isCalendar(component) && component.holidayColor === undefined) {
        component.holidayColor = component.celebrationColor;
      }
    }
    return presentation;
  }
}
