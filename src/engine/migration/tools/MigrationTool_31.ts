import { clientThemeOf, isPageWide } from './clientThemes';
import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Calendar = { x: number; y: number; height: number; layout?: { type: string } | null };
type Before = { globalComponents: Calendar[] };

export class MigrationTool_31_FixBrackenfellCalendars extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const theme = clientThemeOf(this.projectData);
    for (const calendar of globalCalendars(presentation, 'horizontalLine')) {
      if (theme === '266' || theme === '267') {
        Object.assign(calendar.layout, {
          weekDayNamesOverNumbers: true,
          dayNamesHeight: 0.05,
          dayNumbersHeight: 0.17,
        });
      }
      if (theme === '267') {
        calendar.x = 0.15117254733218594;
        calendar.y = 0.6656626506024097;
      }
      if ((theme === '274' || theme === '275') && isPageWide(this.projectData)) calendar.height *= 1.2;
    }
    return presentation;
  }
}
