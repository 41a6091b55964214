import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Layout = { type: string; cellTextWidth?: number | null; daysNamesTextWidth?: number | null };
type Component = { __type?: string; layout?: Layout | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_81_LimitTextWidthInGridCalendarLayoutData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { __type, layout } of [...globalComponents(presentation), ...slideComponents(presentation)]) {
      if (__type !== 'CalendarCompData' || layout?.type !== 'gridLayout') continue;
      if ((layout.cellTextWidth ?? 0) > 1) layout.cellTextWidth = 1;
      if ((layout.daysNamesTextWidth ?? 0) > 1) layout.daysNamesTextWidth = 1;
    }
    return presentation;
  }
}
