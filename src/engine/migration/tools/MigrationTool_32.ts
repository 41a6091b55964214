import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Layout = { type: string; spaceBetweenWeekDayNamesAndNumbers?: number };
type Before = { globalComponents: { layout?: Layout | null }[] };

export class MigrationTool_32_SpaceBetweenNamesAndNumbersHorizontalCalendars extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { layout } of globalCalendars(presentation, 'horizontalLine')) {
      layout.spaceBetweenWeekDayNamesAndNumbers = 0;
    }
    return presentation;
  }
}
