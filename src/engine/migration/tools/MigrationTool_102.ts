import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Layout = { type: string; showOutsideDays?: boolean | null; outsideDaysColor?: number | null };
type Component = { type: string; layout?: Layout | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_102_AddOutsideDaysPropertyInCalendar extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const layout of monthGrids(presentation)) {
      layout.showOutsideDays ??= false;
      layout.outsideDaysColor ??= 0;
    }
    return presentation;
  }

  reversePresentation(presentation: Before): Before {
    for (const layout of monthGrids(presentation)) {
      delete layout.showOutsideDays;
      delete layout.outsideDaysColor;
    }
    return presentation;
  }
}

function monthGrids(presentation: Before): Layout[] {
  return [...slideComponents(presentation), ...globalComponents(presentation)].flatMap(({ type, layout }) =>
    type === 'CalendarCompData' && layout?.type === 'gridLayout' ? [layout] : [],
  );
}
