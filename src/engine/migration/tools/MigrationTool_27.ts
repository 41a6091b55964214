import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Layout = { type: string; daysNamesTextWidth?: number | null };
type Before = { globalComponents: { layout?: Layout | null }[] };

export class MigrationTool_27_AddCellSizeToGridCalendarLayoutData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { layout } of globalCalendars(presentation, 'gridLayout')) {
      layout.daysNamesTextWidth ||= 1;
      Object.assign(layout, { cellTextWidth: 1, daysNamesTopPadding: 0, cellTopPadding: 0 });
    }
    return presentation;
  }
}
