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

export class MigrationTool_86_CalendarLayoutsVerticalAlign extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    [...globalComponents(presentation), ...slideComponents(presentation)].forEach(correctComp);
    return presentation;
  }
}

const lineLayouts = ['weekVerticalLine', 'verticalLine', 'horizontalLine'];

function correctComp(component: Component): void {
  const { layout } = component;
  if (!isCalendar(component) || !layout) return;
  const align = lineLayouts.includes(layout.type) ? 'middle' : 'top';
  layout.weekDayNamesVerticalAlign ??= align;
  layout.numbersVerticalAlign ??= align;
  layout.nameDaysVerticalAlign ??= align;
}
