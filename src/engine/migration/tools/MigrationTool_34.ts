import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Calendar = {
  namesOfDaysFormat?: { textAlign?: string } | null;
  layout?: { type: string; showGridLine?: boolean | null; daysNamesTextWidth?: number } | null;
};
type Before = { globalComponents: Calendar[] };

export class MigrationTool_34_FixFallingLettersAtWeekDayNamesInCalendarsThemes extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { layout, namesOfDaysFormat } of globalCalendars(presentation, 'gridLayout')) {
      if (!layout.showGridLine && layout.daysNamesTextWidth === 1 && namesOfDaysFormat?.textAlign === 'center') {
        layout.daysNamesTextWidth = 1.15;
      }
    }
    return presentation;
  }
}
