import { isCalendarLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents, slides } from './walk';

type Component = { type: string };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_42_MoveCalendarLabelsToGlobalComponents extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const slide of slides(presentation)) {
      const labels = slideComponents({ slides: [slide] }).filter(isCalendarLabel);
      presentation.globalComponents = [...globalComponents(presentation), ...labels];
      slide.components = slide.components.filter((component) => !labels.includes(component));
    }
    return presentation;
  }
}
