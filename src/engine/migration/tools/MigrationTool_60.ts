import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts, slideComponents } from './walk';

type Tagged = { tags?: unknown[] | null };
type Before = {
  slides: { components: Tagged[]; background: { primary: Tagged; secondary: Tagged } }[];
};

export class MigrationTool_60_AddCompTags extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of [...slideComponents(presentation), ...backgroundParts(presentation)]) {
      if (component.tags === undefined) component.tags = [];
    }
    return presentation;
  }
}
