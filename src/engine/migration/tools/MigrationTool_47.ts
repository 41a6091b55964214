import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents } from './walk';

type Component = { type: string; hideOnFirstPage?: boolean | null; hideOnLastPage?: boolean | null };
type Before = { globalComponents: Component[] };

const calendarTypes = ['calendarMonthLabel', 'calendarYearLabelData', 'CalendarCompData'];

export class MigrationTool_47_CalendarLabelsHideOrShowOnFirstAndLastPage extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of globalComponents(presentation)) {
      if (!calendarTypes.includes(component.type)) continue;
      if (component.hideOnFirstPage === undefined) component.hideOnFirstPage = true;
      if (component.hideOnLastPage === undefined) component.hideOnLastPage = false;
    }
    return presentation;
  }
}
