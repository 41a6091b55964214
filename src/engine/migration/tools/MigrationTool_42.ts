import { isCalendarLabel } from './componentKinds';
import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents, slideComponents, slides } from './walk';

type Component = { type: string };
type Before = { slides: { components: Component[] }[]; globalComponents: Component[] };

export class MigrationTool_42_MoveCalendarLabelsToGlobalComponents extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const labels = new Set(slideComponents(presentation).filter(isCalendarLabel));
    presentation.globalComponents = [...globalComponents(presentation), ...labels];
    for (const slide of slides(presentation)) {
      slide.components = slide.components.filter((component) => !labels.has(component));
    }
    return presentation;
  }
}
