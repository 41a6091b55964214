import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Layout = { type: string; weekDayNamesOverNumbers?: boolean };
type Before = { globalComponents: { layout?: Layout | null }[] };

export class MigrationTool_30_AddSwitchLabelsInHorizontalCalendar extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { layout } of globalCalendars(presentation, 'horizontalLine')) {
      layout.weekDayNamesOverNumbers = false;
    }
    return presentation;
  }
}
