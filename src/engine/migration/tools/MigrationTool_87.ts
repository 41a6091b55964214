import { isCalendar } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents } from './walk';

type Layout = {
  type: string;
  weekDayNamesVerticalAlign?: string | null;
  numbersVerticalAlign?: string | null;
  nameDaysVerticalAlign?: string | null;
};
type Component = { type: string; layout?: Layout | null };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_87_CalendarLayoutTypesFix extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    [...globalComponents(presentation), ...slideComponents(presentation)].forEach(correctComp);
    return presentation;
  }
}

function correctComp(component: Component): void {
  const { layout } = component;
  if (!isCalendar(component) || !layout) return;
  if (layout.type === 'monthVerticalLine') layout.type = 'verticalLine';
  else if (layout.type === 'weekGrid') layout.type = 'weekGridLayout';

  if (layout.type === 'verticalLine') {
    layout.weekDayNamesVerticalAlign ??= 'middle';
    layout.numbersVerticalAlign ??= 'middle';
    layout.nameDaysVerticalAlign ??= 'middle';
  }
}
