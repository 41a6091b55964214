import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents, slides } from './walk';

type Tagged = { tags?: unknown[] | null };
type Before = {
  slides: { components: Tagged[]; background?: { primary?: Tagged | null; secondary?: Tagged | null } | null }[];
};

export class MigrationTool_60_AddCompTags extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) addTags(component);
    for (const { background } of slides(presentation)) {
      if (background?.primary) addTags(background.primary);
      if (background?.secondary) addTags(background.secondary);
    }
    return presentation;
  }
}

function addTags(component: Tagged): void {
  if (component.tags === undefined) component.tags = [];
}
