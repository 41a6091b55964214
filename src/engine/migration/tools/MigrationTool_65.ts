import { MigrationToolBase } from './MigrationToolBase';
import { globalComponents } from './walk';

type Before = { globalComponents: { tags?: unknown[] | null }[] };

export class MigrationTool_65_AddCompTagsToGlobalComponents extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of globalComponents(presentation)) {
      if (component.tags === undefined) component.tags = [];
    }
    return presentation;
  }
}
