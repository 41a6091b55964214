import { renameCalendarKeys, type CalendarDocument } from './calendarKeyNames';
import { MigrationToolBase } from './MigrationToolBase';

export class MigrationTool_44_RestoreOldCalendarPropNamesBecauseOfOldMobileApps extends MigrationToolBase {
  override migrateRawPresentation(presentation: CalendarDocument): CalendarDocument {
    renameCalendarKeys(presentation, 'older');
    return presentation;
  }
}
