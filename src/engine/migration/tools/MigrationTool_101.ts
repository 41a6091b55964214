import { isCalendar } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Component = { type: string; showNameDays?: boolean | null; showStandardNameDays?: boolean | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_101_RenameShowStandardNameDaysPropertyInCalendar extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const calendar of calendars(presentation)) move(calendar, 'showStandardNameDays', 'showNameDays');
    return presentation;
  }

  reversePresentation(presentation: Before): Before {
    for (const calendar of calendars(presentation)) move(calendar, 'showNameDays', 'showStandardNameDays');
    return presentation;
  }
}

function calendars(presentation: Before): Component[] {
  return [...slideComponents(presentation), ...globalComponents(presentation)].filter(isCalendar);
}

type Name = 'showNameDays' | 'showStandardNameDays';

/** A calendar that has a value under the name to move to keeps both. */
function move(calendar: Component, from: Name, to: Name): void {
  if ((calendar[to] ?? null) !== null) return;
  calendar[to] = calendar[from];
  delete calendar[from];
}
