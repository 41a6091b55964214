import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Before = { globalComponents: { layout?: { type: string } | null }[] };

/** Despite its name, calendars in a vertical line never got a grid. */
export class MigrationTool_38_AddGridToVerticalAndHorizontalLayout extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { layout } of globalCalendars(presentation, 'horizontalLine')) {
      Object.assign(layout, { showGridLine: false, gridLineThickness: 0.3, gridLineColor: 0 });
    }
    return presentation;
  }
}
