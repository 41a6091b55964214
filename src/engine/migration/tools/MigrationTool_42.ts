import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type Component = { type: string } | null;
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_42_MoveCalendarLabelsToGlobalComponents extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      const remaining: Component[] = [];
      for (const component of slide.components) {
        (isCalendarLabel(component) ? presentation.globalComponents : remaining).push(component);
      }
      slide.components = remaining;
    }
    return presentation;
  }
}

function isCalendarLabel(component: Component): boolean {
  return component?.type === 'calendarMonthLabel' || component?.type === 'calendarYearLabelData';
}
