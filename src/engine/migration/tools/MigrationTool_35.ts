import { renameCalendarKeys, type CalendarDocument } from './calendarKeyNames';
import { MigrationToolBase } from './MigrationToolBase';

export class MigrationTool_35_RefactorMisleadingsNamesOfVariablesInCalendarComponetns extends MigrationToolBase {
  override migrateRawPresentation(presentation: CalendarDocument): CalendarDocument {
    renameCalendarKeys(presentation, 'newer');
    return presentation;
  }
}
