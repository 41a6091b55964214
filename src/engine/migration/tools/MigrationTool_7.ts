import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents } from './walk';

type Before = { globalComponents: { type: string }[] };

export class MigrationTool_7_CalendarYearLabelTypeFix extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of globalComponents(presentation)) {
      if (component.type === 'caledarYearLabelData') component.type = 'calendarYearLabelData';
    }
    return presentation;
  }
}
